import QtQuick
import Ui

// Lies over a window and lets all touches through.
OverlayItem {
    id: root
    required property ObjectElement ring
    required property ImageElement finger
    required property AnimationElement ringMotion
    required property AnimationElement fingerMotion
    anchors.fill: parent

    UiObject {
        id: ring
        element: root.ring
        width: 84
        height: 84

        Rectangle {
            readonly property real progress: root.ringMotion.progress
            anchors.fill: parent
            radius: width / 2
            color: "#33FFE37A"
            border.color: "#FFE37A"
            border.width: 5 / ring.scale
            opacity: root.ringMotion.state === "Show" ? progress : 1
            scale: root.ringMotion.state === "Show" ? 1.6 - 0.6 * progress
                                                    : 1 + 0.06 * Math.sin(progress * 2 * Math.PI)
        }
    }

    // The tip of the paw is its middle, so that the game can put it on what it points at.
    UiImage {
        id: finger
        readonly property real press: root.fingerMotion.state === "Click"
                                      ? Math.max(0, Math.sin(root.fingerMotion.progress * 2 * Math.PI)) : 0
        element: root.finger
        width: 2
        height: 2

        // What the paw drags: a cat's shadow, darker than any road and hangar.
        Picture {
            visible: root.fingerMotion.state === "Drag"
            name: "cats/01-locked"
            tint: "#8A80A0"
            opacity: 0.7
            width: 72
            height: 72
            anchors.centerIn: parent
        }
        Picture {
            readonly property real tip: 0.2
            readonly property bool flipped: root.finger.mirrorX
            name: "pointer"
            mirror: flipped
            width: 76
            height: 76
            x: -width * (flipped ? 1 - tip : tip) + (flipped ? -1 : 1) * 10 * (1 - finger.press)
            y: -height * tip + 10 * (1 - finger.press)
            scale: 1 - 0.08 * finger.press
            transformOrigin: Item.TopLeft
        }
    }
}
