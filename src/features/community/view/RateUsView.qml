import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement accept
    required property ButtonElement cancel
    required property ObjectElement showAgainToggle

    PopupFrame {
        title: Texts.find("Ui.RateUs.Title")

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 4
            Repeater {
                model: 5
                Picture {
                    name: "icons/star"
                    width: 44
                    height: 44
                }
            }
        }
        Sentence { text: Texts.find("Ui.RateUs.Message") }
        PushButton {
            element: root.accept
            text: Texts.find("Ui.RateUs.Accept")
            anchors.horizontalCenter: parent.horizontalCenter
        }
        PushButton {
            element: root.cancel
            text: Texts.find("Ui.RateUs.Cancel")
            kind: "calm"
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Item {
            width: parent.width
            height: Theme.touch
            Label {
                text: Texts.find("Ui.RateUs.Pause")
                size: Theme.small
                ink: Theme.textSoft
                width: parent.width - toggle.width - Theme.gap
                height: parent.height
                wrap: true
            }
            UiObject {
                id: toggle
                element: root.showAgainToggle
                anchors.right: parent.right
            }
        }
    }
}
