import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement message
    required property TextElement urlSignature
    required property ButtonElement urlButton
    required property TextElement urlText
    required property ButtonElement ok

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
        Sentence { element: root.urlSignature }
        PushButton {
            element: root.urlButton
            text: root.urlText
            kind: "calm"
            anchors.horizontalCenter: parent.horizontalCenter
        }
        PushButton {
            element: root.ok
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
