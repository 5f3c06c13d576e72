import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement message
    required property ButtonElement ok

    PopupFrame {
        Label {
            element: root.message
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
            wrap: true
        }
        PushButton {
            element: root.ok
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
