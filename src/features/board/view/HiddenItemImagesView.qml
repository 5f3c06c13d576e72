import QtQuick
import Ui

// Stands on something that is as large as a hangar. The cats are as large as those in the hangars, whose pictures
// are ready.
ViewItem {
    id: root
    required property ObjectElement start
    required property ImageElement waiting
    required property ImageElement coming
    required property AnimationElement motion
    required property SkeletonElement stars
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
        readonly property real way: 1 - root.motion.progress * root.motion.progress
        readonly property real hop: root.motion.state === "AutoMerge" ? Math.sin(Math.PI * root.motion.progress) : 0
        visible: root.motion.state !== "Idle"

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
    UiSkeleton {
        element: root.stars
        anchors.fill: parent
    }
}
