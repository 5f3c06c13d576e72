import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ButtonElement claimButton
    required property TextElement softReward
    required property TextElement softMultiplier

    component Gain: Rectangle {
        id: gain
        property string icon
        property string note
        property TextElement amount
        width: parent.width
        height: 64
        radius: Theme.radiusSmall
        color: Theme.panelSoft
        Picture {
            name: gain.icon
            x: 12
            width: 44
            height: 44
            anchors.verticalCenter: parent.verticalCenter
        }
        Label {
            x: 66
            text: gain.note
            width: parent.width * 0.4
            height: parent.height
            size: Theme.small
            ink: Theme.textSoft
            wrap: true
        }
        Label {
            element: gain.amount
            x: parent.width - width - 14
            width: Math.min(implicitWidth, parent.width * 0.6 - 80)
            height: parent.height
            size: Theme.title
            horizontalAlignment: Text.AlignRight
        }
    }

    PopupFrame {
        title: Texts.find("Ui.BossVictory.Title")
        kind: "special"

        Item {
            width: parent.width
            height: 96
            Picture {
                name: "effects/rays"
                anchors.centerIn: parent
                width: 260
                height: 260
                NumberAnimation on rotation {
                    running: root.visible
                    loops: Animation.Infinite
                    from: 0
                    to: 360
                    duration: 40000
                }
            }
            Picture {
                name: "icons/tournament"
                anchors.centerIn: parent
                width: 96
                height: 96
            }
        }
        Sentence { text: Texts.find("Ui.BossVictory.Message") }
        Gain {
            icon: "icons/coin"
            note: Texts.find("Ui.BossVictory.Coins")
            amount: root.softReward
        }
        Gain {
            icon: "icons/up"
            note: Texts.find("Ui.BossVictory.Income")
            amount: root.softMultiplier
        }
        PushButton {
            element: root.claimButton
            text: Texts.find("Ui.BossVictory.Claim")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
    Confetti {}
}
