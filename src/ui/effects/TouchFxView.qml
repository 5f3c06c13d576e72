import QtQuick
import Ui

// A ring that opens, and sparks that leave it.
ViewItem {
    id: root
    required property ParticlesElement sparks
    property real progress: 1

    NumberAnimation {
        id: opening
        target: root
        property: "progress"
        from: 0
        to: 1
        duration: 320
        easing.type: Easing.OutQuad
    }
    Connections {
        target: root.sparks
        function onBurst() { opening.restart() }
    }

    Item {
        scale: 0.2 + 0.8 * root.progress
        opacity: 1 - root.progress

        Picture {
            name: "effects/ring"
            width: 52
            height: 52
            x: -26
            y: -26
        }
        Repeater {
            model: 6
            Picture {
                required property int index
                readonly property real angle: index * Math.PI / 3 + 0.4
                name: "effects/sparkle"
                width: 14
                height: 14
                x: Math.cos(angle) * 36 - 7
                y: Math.sin(angle) * 36 - 7
            }
        }
    }
}
