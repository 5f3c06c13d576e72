import QtQuick
import Style
import Ui

// Between the currency bar and the tabs.
ScreenItem {
    id: root
    required property ScrollElement scrollRect
    required property ObjectElement categories
    ground: Theme.background

    UiScroll {
        element: root.scrollRect
        y: Theme.safeTop + 56
        width: parent.width
        height: parent.height - y - Theme.safeBottom - 60
        contentWidth: width
        contentHeight: column.height + Theme.margin
        UiObject {
            element: root.categories
            content: column
            Column {
                id: column
                width: root.width
                spacing: Theme.margin
            }
        }
    }
}
