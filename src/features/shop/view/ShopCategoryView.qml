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
        x: header.x
        y: header.height + Theme.gap
        width: header.width
        height: rows.height
        CardShelf { id: rows; width: parent.width }
    }
}
