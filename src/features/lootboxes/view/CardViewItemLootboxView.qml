import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ObjectElement cardContainer
    required property ImageElement backgroundImage
    required property ImageElement rewardImage
    required property TextElement amountText
    required property ObjectElement experienceContainer
    required property TextElement levelText
    required property ImageElement sliderProgress
    required property ObjectElement updateArrow
    required property ParticlesElement smokeEffect
    width: 94
    height: 116

    Burst {
        element: root.smokeEffect
        pictures: ["effects/puff"]
        count: 8
        reach: 64
        size: 34
        anchors.centerIn: parent
    }
    // The game moves the card round this point.
    Item {
        anchors.centerIn: parent
        UiObject {
            element: root.cardContainer
            x: -width / 2
            y: -height / 2
            width: root.width
            height: root.height
            Panel {
                anchors.fill: parent
                radius: Theme.radiusSmall
                border.color: Qt.darker(root.backgroundImage.tint, 1.4)
                Rectangle {
                    x: 5
                    y: 5
                    width: parent.width - 10
                    height: 72
                    radius: 10
                    color: root.backgroundImage.tint
                    Icon {
                        show: root.rewardImage
                        anchors.centerIn: parent
                        width: 66
                        height: 66
                    }
                }
                Label {
                    element: root.amountText
                    x: 4
                    width: parent.width - 8
                    y: 76
                    height: experience.visible ? 22 : 36
                    horizontalAlignment: Text.AlignHCenter
                }
                UiObject {
                    id: experience
                    element: root.experienceContainer
                    x: 8
                    y: 97
                    width: parent.width - 16
                    height: 12
                    ProgressBar {
                        width: parent.width
                        height: 12
                        value: root.sliderProgress.fill
                        fill: root.sliderProgress.tint
                    }
                    LevelBadge { text: root.levelText; x: -12; y: -96; height: 24 }
                }
                UiObject {
                    element: root.updateArrow
                    x: parent.width - 24
                    y: -6
                    Picture { name: "icons/up"; width: 30; height: 30 }
                }
            }
        }
    }
}
