import QtQuick
import Ui

ViewItem {
    id: root
    required property ObjectElement items
    width: row.width
    height: row.height

    UiObject {
        element: root.items
        content: row
        Row {
            id: row
            spacing: 5
        }
    }
}
