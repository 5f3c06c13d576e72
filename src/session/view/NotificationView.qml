import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement message
    required property ButtonElement ok
    required property TextElement buttonText

    PopupFrame {
        Picture {
            name: "icons/warning"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 72
            height: 72
        }
        Label {
            element: root.message
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
            wrap: true
        }
        PushButton {
            element: root.ok
            text: root.buttonText
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
