import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ButtonElement joinButton
    required property TextElement message
    required property ObjectElement dontShowToggle

    PopupFrame {
        title: Texts.find("Ui.ChannelAd.Title")
        kind: "calm"
        close: root.closeButton

        Picture {
            name: "icons/friends"
            width: 120
            height: 120
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence { element: root.message }
        PushButton {
            element: root.joinButton
            text: Texts.find("Ui.ChannelAd.Join")
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Item {
            width: parent.width
            height: Theme.touch
            Label {
                text: Texts.find("Ui.Promotion.DontShow")
                size: Theme.small
                ink: Theme.textSoft
                width: parent.width - toggle.width - Theme.gap
                height: parent.height
                wrap: true
            }
            UiObject {
                id: toggle
                element: root.dontShowToggle
                anchors.right: parent.right
            }
        }
    }
}
