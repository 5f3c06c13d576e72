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
        Label {
            element: root.message
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
            wrap: true
        }
        Label {
            element: root.urlSignature
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrap: true
        }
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
