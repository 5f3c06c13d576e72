import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement errorText
    width: parent ? parent.width : 280
    height: visible ? label.height : 0

    Label {
        id: label
        element: root.errorText
        width: parent.width
        size: Theme.small
        ink: Theme.textBad
        wrap: true
    }
}
