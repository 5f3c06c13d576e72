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
        Sentence { element: root.message }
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
