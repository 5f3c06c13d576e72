import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ObjectElement card
    required property ImageElement panelImage
    required property ImageElement rewardImage
    required property TextElement rewardText
    required property ParticlesElement smokeEffect
    width: 96
    height: 132

    Burst {
        element: root.smokeEffect
        pictures: ["effects/puff"]
        count: 8
        reach: 76
        size: 30
        x: parent.width / 2
        y: parent.height / 2
    }
    UiObject {
        element: root.card
        width: parent.width
        height: parent.height
        Panel {
            anchors.fill: parent
            radius: Theme.radiusSmall + 4
            Rectangle {
                x: 6
                y: 6
                width: parent.width - 12
                height: 78
                radius: Theme.radiusSmall
                color: root.panelImage.tint
                UiImage {
                    element: root.rewardImage
                    anchors.centerIn: parent
                    width: 60
                    height: 60
                }
            }
            Label {
                element: root.rewardText
                x: 6
                y: 85
                width: parent.width - 12
                height: 42
                size: Theme.small
                wrap: true
                lineHeight: 0.9
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
}
