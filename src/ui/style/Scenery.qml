import QtQuick
import Ui

// A large picture with much movement on it. Without a graphics processor it is drawn in tiles, so that what moves
// repaints only those below it.
Item {
    id: root
    required property ImageElement element
    readonly property bool isTiled: GraphicsInfo.api === GraphicsInfo.Software
    readonly property size tile: Qt.size(Math.ceil(width / 6), 48)
    readonly property var tiles: !isTiled || width <= 0 || height <= 0 ? [] : Array.from(
        { length: 6 * Math.ceil(height / tile.height) },
        (_, i) => ({ name: element.picture, x: i % 6 * tile.width, y: Math.floor(i / 6) * tile.height,
                     tile: tile, full: Qt.size(width, height) }))
    Component.onCompleted: element.item = root

    Picture {
        anchors.fill: parent
        name: root.isTiled ? "" : root.element.picture
    }
    Repeater {
        model: root.tiles
        Item {
            id: part
            required property var modelData
            x: modelData.x
            y: modelData.y
            width: modelData.tile.width
            height: modelData.tile.height
            clip: true
            Picture {
                name: part.modelData.name
                x: -part.x
                y: -part.y
                width: part.modelData.full.width
                height: part.modelData.full.height
            }
        }
    }
}
