import QtQuick
import Ui

// Shows one of its pictures at a time, and what follows it where the game has moved on.
Item {
    id: root
    required property RepeatingImageElement element
    readonly property var copies: Array.from({ length: 4 }, (_, i) => ({
        name: element.picture,
        size: Qt.size(width, height),
        // Without a graphics processor, smoothing costs more than all the rest, and changes nothing here.
        smooth: GraphicsInfo.api !== GraphicsInfo.Software,
        x: i % 2 * width,
        y: Math.floor(i / 2) * height
    }))
    clip: true
    Component.onCompleted: element.item = root

    // Moves on by whole pixels of the screen, so that it is drawn anew only when one is due.
    function place(shift: real, size: real): real {
        return -Math.round(shift * size * Screen.devicePixelRatio) / Screen.devicePixelRatio
    }

    Item {
        x: root.place(root.element.shiftX, root.width)
        y: root.place(root.element.shiftY, root.height)
        Repeater {
            model: root.copies
            Picture {
                required property var modelData
                name: modelData.name
                width: modelData.size.width
                height: modelData.size.height
                smooth: modelData.smooth
                x: modelData.x
                y: modelData.y
            }
        }
    }
}
