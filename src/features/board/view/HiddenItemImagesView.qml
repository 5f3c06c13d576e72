import QtQuick
import Ui
import Style

// Stands on something that is as large as a hangar. The cats are as large as those in the hangars, whose pictures
// are ready.
ViewItem {
    id: root
    required property ObjectElement start
    required property ImageElement waiting
    required property ImageElement coming
    required property AnimationElement motion
    readonly property real progress: motion.progress
    width: parent?.width ?? 0
    height: width

    UiObject {
        id: from
        element: root.start
    }
    Item {
        id: cats
        readonly property real size: Math.round(root.width * 0.84)
        readonly property real place: (root.width - size) / 2
        readonly property real way: 1 - root.progress * root.progress
        readonly property real hop: root.motion.state === "AutoMerge" ? Math.sin(Math.PI * root.progress) : 0
        visible: root.motion.state === "ItemMerge" || root.motion.state === "AutoMerge"

        UiImage {
            element: root.waiting
            x: cats.place
            y: cats.place
            width: cats.size
            height: width
        }
        UiImage {
            element: root.coming
            x: cats.place + (from.x - root.width / 2) * cats.way
            y: cats.place + (from.y - root.width / 2) * cats.way - root.width * 0.4 * cats.hop
            width: cats.size
            height: width
            scale: 1 + 0.25 * cats.hop
        }
    }
    Item {
        id: stars
        readonly property real reach: 1 - Math.pow(1 - root.progress, 3)
        x: root.width / 2
        y: root.width / 2
        scale: root.width / 100
        visible: root.motion.state === "Stars"

        Picture {
            name: "effects/burst"
            width: 150
            height: 150
            x: -75
            y: -75
            scale: 0.3 + 0.7 * stars.reach
            opacity: 1 - 2.5 * root.progress
            rotation: 50 * stars.reach
        }
        Picture {
            name: "effects/ring"
            width: 190
            height: 190
            x: -95
            y: -95
            scale: stars.reach
            opacity: 1 - root.progress
        }
        Burst {
            pictures: ["icons/star", "effects/sparkle"]
            count: 10
            reach: 100
            size: 38
            progress: stars.reach * 0.99
            rotation: 30 * stars.reach
        }
    }
}
