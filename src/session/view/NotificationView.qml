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
        Sentence {
            element: root.message
            size: Theme.large
        }
        PushButton {
            element: root.ok
            text: root.buttonText
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
