import QtQuick
import Style
import Ui

// A card as it lies in the hand: its front in the colour of the rarity, its back the same for all.
ViewItem {
    id: root
    required property ImageElement backPattern
    required property ImageElement cardBackground
    required property ImageElement cardIcon
    required property AnimationElement cardAnimator
    readonly property real progress: cardAnimator.progress
    readonly property string playing: cardAnimator.state
    readonly property bool isTurning: playing === "BingoNftLootboxOpeningAnimation"
    // A turn about the upright axis: narrow in the middle.
    readonly property real turn: isTurning ? 1 - Math.max(0, progress - 0.5) * 2
                               : playing === "BingoNftLootboxOpenedAnimation" ? Math.min(1, progress * 2) : 1
    width: 168
    height: 216
    anchors.centerIn: parent
    // Before it turns, it trembles.
    rotation: isTurning && progress < 0.5 ? 5 * Math.sin(progress * 50) : 0
    scale: playing === "BingoNftCardDetailAnimation" ? 0.7 + 0.3 * Math.min(1, 1.4 * progress) + 0.08 * Math.sin(progress * Math.PI)
         : 1 + 0.1 * Math.sin(progress * Math.PI)
    transform: Scale {
        origin.x: root.width / 2
        xScale: Math.max(0.02, root.turn)
    }

    Rectangle {
        y: 5
        width: parent.width
        height: parent.height
        radius: Theme.radius
        color: Theme.shadow
    }
    UiObject {
        element: root.backPattern
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            radius: Theme.radius
            color: root.backPattern.tint
            border.color: "white"
            border.width: 6
            Grid {
                anchors.centerIn: parent
                columns: 3
                spacing: 14
                Repeater {
                    model: 12
                    Picture {
                        required property int index
                        name: "icons/paw"
                        width: 34
                        height: 34
                        rotation: index % 2 ? 18 : -18
                        opacity: 0.55
                    }
                }
            }
        }
    }
    UiObject {
        element: root.cardBackground
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            radius: Theme.radius
        }
        Rectangle {
            anchors.fill: parent
            anchors.margins: 6
            radius: Theme.radius - 6
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.lighter(root.cardBackground.tint, 1.25) }
                GradientStop { position: 1; color: root.cardBackground.tint }
            }
            Rectangle {
                anchors.centerIn: parent
                width: parent.width - 16
                height: width
                radius: width / 2
                color: "#59FFFFFF"
            }
            Icon {
                show: root.cardIcon
                anchors.centerIn: parent
                width: parent.width - 22
                height: width
            }
            Picture {
                name: "icons/paw-white"
                tint: Qt.darker(root.cardBackground.tint, 1.6)
                width: 22
                height: 22
                x: 7
                y: 7
            }
            Picture {
                name: "icons/paw-white"
                tint: Qt.darker(root.cardBackground.tint, 1.6)
                width: 22
                height: 22
                anchors.right: parent.right
                anchors.bottom: parent.bottom
                anchors.margins: 7
            }
        }
    }
}
