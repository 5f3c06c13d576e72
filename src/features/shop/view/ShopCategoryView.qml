import QtQuick
import Style
import Ui

// Takes no room while there is nothing on its shelf.
ViewItem {
    id: root
    required property TextElement title
    required property ObjectElement shelf
    width: parent?.width ?? 0
    height: rows.children.length > 0 ? cards.y + cards.height : 0

    SectionHeader {
        id: header
        visible: rows.children.length > 0
        text: root.title
        x: 12
        width: parent.width - 2 * x
    }
    UiObject {
        id: cards
        element: root.shelf
        content: rows
        y: header.height + Theme.gap
        width: parent.width
        height: rows.height
        Flow {
            id: rows
            // As wide as its rows, so that they stand in the middle.
            readonly property real card: children.length > 0 ? children[0].width : 0
            readonly property int count: Math.max(1, Math.floor((cards.width - 24 + spacing) / (card + spacing)))
            width: count * (card + spacing) - spacing
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
        }
    }
}
