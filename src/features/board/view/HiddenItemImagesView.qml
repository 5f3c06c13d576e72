import QtQuick
import Ui
import Style

// Drawn for a hangar that is as wide as this.
ViewItem {
    id: root
    required property ImageElement leftImage
    required property ImageElement rightImage
    required property AnimationElement motion
    width: 100
    height: 100

    Item {
        id: cats
        readonly property real apart: 34 * (1 - root.motion.progress * root.motion.progress)
        visible: root.motion.state === "ItemMerge"

        component Cat: UiImage {
            width: 84
            height: 84
            y: 8
        }
        Cat { element: root.leftImage; x: 8 - cats.apart; rotation: cats.apart * 0.5 }
        Cat { element: root.rightImage; x: 8 + cats.apart; rotation: -cats.apart * 0.5 }
    }
    Item {
        id: stars
        readonly property real progress: root.motion.progress
        readonly property real reach: 1 - Math.pow(1 - progress, 3)
        x: 50
        y: 50
        visible: root.motion.state === "Stars"

        Picture {
            name: "effects/ring"
            width: 150
            height: 150
            x: -75
            y: -75
            scale: 0.3 + 0.7 * stars.reach
            opacity: 1 - stars.progress
        }
        Burst {
            pictures: ["effects/sparkle", "icons/star"]
            count: 8
            reach: 88
            size: 34
            progress: stars.reach * 0.99
            rotation: 40 * stars.reach
        }
    }
}
