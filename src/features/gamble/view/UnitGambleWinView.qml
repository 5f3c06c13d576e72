import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement unitImage
    required property ButtonElement closeButton
    required property ButtonElement claimButton
    z: shown ? 0 : 1 // fades in front of the table, which goes at the same time

    PopupFrame {
        title: Texts.find("Ui.UnitGamble.Won")
        kind: "special"
        close: root.closeButton

        Item {
            width: parent.width
            height: 130
            Picture {
                name: "effects/rays"
                anchors.centerIn: parent
                width: 240
                height: 240
                NumberAnimation on rotation {
                    running: root.visible
                    loops: Animation.Infinite
                    from: 0
                    to: 360
                    duration: 40000
                }
            }
            UiImage {
                element: root.unitImage
                anchors.centerIn: parent
                width: 120
                height: 120
            }
        }
        Sentence { text: Texts.find("Ui.UnitGamble.Prize") }
        PushButton {
            element: root.claimButton
            text: Texts.find("Ui.UnitGamble.Claim")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
    Confetti {}
}
