import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement message
    required property TextElement secret
    required property ButtonElement copy
    required property ButtonElement close

    PopupFrame {
        title: Texts.find("Ui.Letter.Title")
        kind: "special"
        close: root.close

        Picture {
            name: "icons/envelope"
            width: 72
            height: 72
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            element: root.message
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrap: true
        }
        Label {
            element: root.secret
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.huge
            ink: Theme.textAccent
        }
        PushButton {
            element: root.copy
            text: Texts.find("Ui.Letter.Copy")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 220)
        }
    }
}
