import QtQuick
import Style
import Ui

// A square in the middle of its place.
ViewItem {
    id: root
    required property ImageElement leftSide
    required property ImageElement rightSide
    readonly property real half: Math.floor(Math.min(parent?.width ?? 0, parent?.height ?? 0) / 2)
    width: 2 * half
    height: 2 * half
    x: Math.round(((parent?.width ?? 0) - width) / 2)

    Icon {
        show: root.leftSide
        width: root.half
        height: root.height
    }
    Icon {
        show: root.rightSide
        x: root.half
        width: root.half
        height: root.height
    }
}
