import QtQuick
import Ui

ViewItem {
    id: root
    required property ObjectElement items

    UiObject {
        element: root.items
        content: column
        Column {
            id: column
            spacing: 6
        }
    }
}
