import QtQuick
import Style
import Ui

// A stage at night, by day too: nothing else is on the player's mind now.
ScreenItem {
    id: root
    required property ButtonElement continueButton
    required property ObjectElement ribbonContainer
    required property TextElement ribbonText
    required property ObjectElement resultContainer
    required property ImageElement placeImage
    required property TextElement placeInfoText
    required property ObjectElement rankContainer
    required property ObjectElement rankImageContainer
    required property ImageElement rankImage
    required property ImageElement rankGlowImage
    required property ImageElement rankBlickImage
    required property TextElement rankText
    required property TextElement moodText
    required property ObjectElement rewardContainer
    required property ObjectElement rewards
    required property ObjectElement rewardSpawnPoint
    required property ObjectElement feast
    readonly property real middle: Theme.safeTop + (height - Theme.safeTop - Theme.safeBottom) * 0.42

    // A page, and what pops up on it.
    component Page: UiObject {
        width: parent?.width ?? 0
        height: parent?.height ?? 0
    }
    component Line: Label {
        width: parent.width - 2 * Theme.margin
        x: Theme.margin
        ink: "#FFF3E2"
        horizontalAlignment: Text.AlignHCenter
    }

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: "#241B3C" }
            GradientStop { position: 0.6; color: "#54376F" }
            GradientStop { position: 1; color: "#8A4F73" }
        }
    }
    Picture {
        name: "effects/rays"
        x: (parent.width - width) / 2
        y: root.middle - height / 2
        width: 560
        height: 560
        opacity: 0.5
        NumberAnimation on rotation {
            running: root.visible
            loops: Animation.Infinite
            from: 0
            to: 360
            duration: 40000
        }
    }

    Page {
        id: result
        element: root.resultContainer
        onVisibleChanged: if (visible) stamp.restart()
        Line {
            text: Texts.find("UI.TournamentOver.Title")
            y: root.middle - 170
            size: Theme.title
        }
        Icon {
            show: root.placeImage
            x: (root.width - width) / 2
            y: root.middle - 120
            width: 150
            height: 150
        }
        Line {
            id: place
            element: root.placeInfoText
            y: root.middle + 44
            size: 46
            font.weight: Font.Black
            ink: "#FFCB45"
            SequentialAnimation {
                id: stamp
                PropertyAction { target: place; property: "opacity"; value: 0 }
                PauseAnimation { duration: 350 }
                PropertyAction { target: place; property: "opacity"; value: 1 }
                NumberAnimation {
                    target: place
                    property: "scale"
                    from: 2.4
                    to: 1
                    duration: 320
                    easing.type: Easing.OutBounce
                }
            }
        }
    }
    Page {
        element: root.rankContainer
        onVisibleChanged: if (visible) words.restart()
        Item {
            x: root.width / 2
            y: root.middle - 30
            UiObject {
                element: root.rankImageContainer
                x: -120
                y: -100
                width: 240
                height: 200
                Icon {
                    show: root.rankGlowImage
                    anchors.centerIn: parent
                    width: 330
                    height: 330
                }
                Icon {
                    show: root.rankImage
                    anchors.fill: parent
                }
                Item {
                    x: 66
                    y: 42
                    width: 108
                    height: 134
                    clip: true
                    Item {
                        x: parent.width / 2
                        y: parent.height / 2
                        UiImage {
                            element: root.rankBlickImage
                            picture: "effects/glow"
                            width: 170
                            height: 60
                        }
                    }
                }
            }
        }
        Column {
            id: league
            y: root.middle + 92
            width: parent.width
            spacing: 4
            Line {
                element: root.rankText
                size: Theme.huge
                font.weight: Font.Black
            }
            Line {
                element: root.moodText
                size: Theme.large
                ink: "#FFCB45"
            }
            SequentialAnimation {
                id: words
                PropertyAction { target: league; property: "opacity"; value: 0 }
                PauseAnimation { duration: 900 }
                NumberAnimation { target: league; property: "opacity"; to: 1; duration: 250 }
            }
        }
    }
    Page {
        element: root.rewardContainer
        UiObject {
            element: root.rewardSpawnPoint
            x: root.width / 2
            y: root.height + 120
        }
        UiObject {
            element: root.rewards
            content: won
            scale: won.visibleChildren.length === 1 ? 1.4 : 1
            x: (root.width - width) / 2
            y: root.middle - height / 2
            width: won.width
            height: won.height
            Row {
                id: won
                spacing: Theme.gap
            }
        }
    }
    UiObject {
        element: root.ribbonContainer
        x: (root.width - ribbon.width) / 2
        y: Math.max(Theme.safeTop + Theme.margin, root.middle - 230)
        Ribbon {
            id: ribbon
            kind: "special"
            text: root.ribbonText
        }
    }
    PushButton {
        element: root.continueButton
        text: Texts.find("Ui.Button.Next")
        size: Theme.large
        width: 200
        x: (root.width - width) / 2
        y: root.height - Theme.safeBottom - height - 2 * Theme.margin
    }
    UiObject {
        element: root.feast
        width: root.width
        height: root.height
        Confetti {}
    }
}
