import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement acceptButton

    PopupFrame {
        title: Texts.find("Ui.Membership.Warning.Title")

        Sentence { text: Texts.find("Ui.Membership.Warning") }
        PushButton {
            element: root.acceptButton
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
