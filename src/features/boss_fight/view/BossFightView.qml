import QtQuick
import Ui
import Style

// The boss has the upper half of the screen; below stand the hangars of the fight, which the board draws.
SceneItem {
    id: root
    required property TextElement damageAmountText
    required property TextElement timerText
    required property ObjectElement bossText
    required property TextElement bossNameText
    required property ObjectElement mergeToWinText
    required property ObjectElement defaultBossPosition
    required property ImageElement bossImage
    required property ImageElement bossPlatformImage
    required property ObjectElement darkBackground
    required property ImageElement bossHealthBar
    required property TextElement currentBossHealthText
    required property ObjectElement camera
    required property ParticlesElement hit
    readonly property real ceiling: Theme.safeTop + 58
    readonly property real ground: height * 0.45
    readonly property real bossSize: Math.min(width * 0.66, ground - ceiling)
    anchors.fill: parent

    UiObject {
        element: root.darkBackground
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            color: "#241A33"
        }
    }
    Item {
        anchors.fill: parent
        transform: [
            Translate {
                x: -eye.x
                y: -eye.y
            },
            Scale {
                origin.x: root.width / 2
                origin.y: root.height / 2
                xScale: eye.scale
                yScale: eye.scale
            }
        ]

        UiObject {
            id: eye
            element: root.camera
        }
        UiImage {
            element: root.bossPlatformImage
            width: root.bossSize * 1.1
            height: width
            x: (parent.width - width) / 2
            y: root.ground - height * 0.86
        }
        UiObject {
            element: root.defaultBossPosition
            x: parent.width / 2
            y: root.ground - root.bossSize / 2
            width: 0
            height: 0

            UiImage {
                element: root.bossImage
                width: root.bossSize
                height: width
            }
            Burst {
                element: root.hit
                pictures: ["effects/burst", "effects/sparkle"]
                count: 7
                reach: root.bossSize * 0.42
                size: 30
            }
        }
    }

    Row {
        x: 10
        y: Theme.safeTop + 10
        width: parent.width - 20
        spacing: 8

        ProgressBar {
            element: root.bossHealthBar
            width: parent.width - clock.width - parent.spacing
            height: 32
            value: root.bossHealthBar.fill
            text: root.currentBossHealthText
            fill: Theme.dark ? "#B02E2A" : "#F58B78"
            Behavior on value {
                NumberAnimation { duration: 250; easing.type: Easing.OutQuad }
            }
        }
        Rectangle {
            id: clock
            width: time.width + 42
            height: 32
            radius: 16
            color: Theme.panel
            border.color: Theme.panelBorder
            border.width: 2
            Picture {
                name: "icons/clock"
                x: 7
                width: 22
                height: 22
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                id: time
                element: root.timerText
                x: 32
                height: parent.height
            }
        }
    }
    Rectangle {
        x: 10
        y: root.height * 0.475 + 8
        width: force.width + 42
        height: 28
        radius: 14
        color: Theme.panel
        Picture {
            name: "effects/fireball"
            x: 6
            width: 22
            height: 22
            anchors.verticalCenter: parent.verticalCenter
        }
        Row {
            id: force
            x: 32
            height: parent.height
            Label {
                element: root.damageAmountText
                height: parent.height
                size: Theme.small
            }
            Label {
                text: Texts.find("Ui.Shop.EarningsPerSec")
                height: parent.height
                size: Theme.small
            }
        }
    }

    Item {
        x: parent.width / 2
        y: root.ceiling + 4
        UiObject {
            element: root.bossText
            Ribbon {
                kind: "danger"
                text: Texts.find("Ui.BossFight.Title")
                width: Math.min(260, root.width * 0.7)
            }
        }
    }
    Item {
        x: parent.width / 2
        y: root.ceiling + 84
        Label {
            element: root.bossNameText
            size: Theme.huge
            font.weight: Font.Black
            ink: "#FFFFFF"
            style: Text.Outline
            styleColor: "#4A2413"
            width: Math.min(implicitWidth, root.width * 0.9)
        }
    }
    UiObject {
        element: root.mergeToWinText
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.ground - height + 4
        SpeechBubble {
            tail: 0.5
            text: Texts.find("Ui.BossFight.MergeToWin")
        }
    }
}
