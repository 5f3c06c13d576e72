import QtQuick
import Ui
import Style

// The middle of `unit` lies under the finger; the cat is held a little higher, so that the finger doesn't hide it.
ViewItem {
    id: root
    required property ObjectElement unit
    required property ImageElement picture
    anchors.fill: parent

    UiObject {
        id: hand
        element: root.unit
        width: 100
        height: 100

        // Runs after the hand, and the cat dangles in between.
        property real behind: x
        Behavior on behind {
            enabled: hand.visible
            SpringAnimation { spring: 5; damping: 0.3; epsilon: 0.5 }
        }

        Rectangle {
            x: 20
            y: 84
            width: 60
            height: 14
            radius: 7
            color: Theme.shadow
        }
        UiImage {
            element: root.picture
            x: -1
            y: -16
            width: 102
            height: 102
            transformOrigin: Item.Top
            rotation: Math.max(-25, Math.min(25, (hand.x - hand.behind) * 0.5))
        }
    }
}
