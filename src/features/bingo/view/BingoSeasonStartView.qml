import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property TextElement theme
    required property ImageElement prize

    PopupFrame {
        title: Texts.find("Ui.Bingo.SeasonStart.Title")
        kind: "special"
        Item {
            width: parent.width
            height: 160
            Picture {
                id: rays
                name: "effects/rays"
                anchors.centerIn: parent
                width: 230
                height: 230
                RotationAnimation on rotation {
                    from: 0
                    to: 360
                    duration: 24000
                    loops: Animation.Infinite
                    running: rays.visible
                }
            }
            UiImage {
                element: root.prize
                anchors.centerIn: parent
                width: 150
                height: 150
            }
        }
        Sentence {
            element: root.theme
            size: Theme.title
        }
        Sentence { text: Texts.find("Ui.Bingo.SeasonStart.Text") }
        PushButton {
            element: root.closeButton
            text: Texts.find("Ui.Button.Ok")
            width: 176
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
