import QtQuick
import Style
import Ui

// What one agrees to.
Row {
    id: root
    required property ButtonElement privacy
    required property ButtonElement terms
    anchors.horizontalCenter: parent ? parent.horizontalCenter : undefined

    LinkButton { element: root.privacy; text: Texts.find("Ui.Registration.Privacy") }
    LinkButton { element: root.terms; text: Texts.find("Ui.Registration.Terms") }
}
