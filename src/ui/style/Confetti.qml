import QtQuick
import Ui

// Rains down once, whenever it comes to be seen.
Item {
    id: root
    property var pictures: Array.from({ length: 5 }, (_, i) => "effects/confetti-" + (i + 1))
    property real size: 18
    property int count: 24
    readonly property var pieces: Array.from({ length: count }, (_, i) => ({
        name: pictures[i % pictures.length],
        size: size
    }))
    anchors.fill: parent

    Repeater {
        model: root.pieces
        Picture {
            id: piece
            required property int index
            required property var modelData
            property real fall
            name: modelData.name
            width: modelData.size
            height: width
            x: (index * 0.618 % 1) * (parent.width - width)
            y: fall * (parent.height + 40) - 20
            rotation: index * 50 + fall * (index % 2 ? 900 : -900)

            NumberAnimation on fall {
                running: piece.visible
                from: 0
                to: 1
                duration: 1600 + piece.index * piece.index * 0.13 % 1 * 2000
            }
        }
    }
}
