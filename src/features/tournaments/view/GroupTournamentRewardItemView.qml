import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ObjectElement card
    required property ImageElement rewardImage
    required property TextElement rewardText
    required property ParticlesElement smokeEffect
    width: Math.min(104, (Window.width - 2 * Theme.margin - 2 * Theme.gap) / 3)
    height: 164

    // The game moves the card round this point.
    Item {
        anchors.centerIn: parent
        Burst {
            element: root.smokeEffect
            pictures: ["effects/puff", "effects/sparkle"]
            count: 10
            reach: 76
            size: 34
        }
        UiObject {
            element: root.card
            width: root.width
            height: root.height
            Panel {
                width: root.width
                height: root.height
                radius: Theme.radiusSmall + 4
                Icon {
                    show: root.rewardImage
                    x: 12
                    y: 10
                    width: parent.width - 24
                    height: 80
                }
                Label {
                    element: root.rewardText
                    x: 6
                    y: 94
                    width: parent.width - 12
                    height: 62
                    wrap: true
                    size: Theme.small
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
    }
}
