import QtQuick
import Ui

// Rains down once, whenever it comes to be seen.
Item {
    id: root
    property var pictures: [1, 2, 3, 4, 5].map(i => "effects/confetti-" + i)
    property real size: 18
    property int count: 24
    anchors.fill: parent

    Repeater {
        model: root.count
        Picture {
            id: piece
            required property int index
            property real fall
            name: root.pictures[index % root.pictures.length]
            width: root.size
            height: root.size
            x: (index * 0.618 % 1) * (root.width - width)
            y: fall * (root.height + 40) - 20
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
