import QtQuick
import Ui

// Pictures that fly apart from one point whenever the game says so. A new burst takes the place of one that
// is still under way.
Item {
    id: root
    property ParticlesElement element: null
    property var pictures: ["effects/sparkle"]
    property int count: 6
    property real reach: 44
    property real size: 22
    property int duration: 450
    property real progress: 1
    readonly property var pieces: Array.from({ length: count }, (_, i) => ({
        name: pictures[i % pictures.length],
        size: size,
        x: Math.cos((i + 0.5) * 2 * Math.PI / count) * reach,
        y: Math.sin((i + 0.5) * 2 * Math.PI / count) * reach
    }))
    scale: progress
    opacity: Math.min(1, 2 - 2 * progress)
    visible: progress < 1
    Component.onCompleted: if (element) element.item = root

    NumberAnimation {
        id: flight
        target: root
        property: "progress"
        from: 0.2
        to: 1
        duration: root.duration
        easing.type: Easing.OutQuad
    }
    Connections {
        target: root.element
        function onBurst() { flight.restart() }
    }
    Repeater {
        model: root.pieces
        Picture {
            required property var modelData
            name: modelData.name
            width: modelData.size
            height: width
            x: modelData.x - width / 2
            y: modelData.y - height / 2
        }
    }
}
