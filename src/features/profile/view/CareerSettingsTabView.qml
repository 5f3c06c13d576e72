import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ScrollElement scroll
    required property ObjectElement switches
    required property ObjectElement rows
    required property ObjectElement place
    anchors.fill: parent

    UiScroll {
        element: root.scroll
        anchors.fill: parent
        Column {
            x: Theme.gap
            width: root.width - 2 * x
            spacing: Theme.gap
            bottomPadding: Theme.margin + Theme.safeBottom
            UiObject {
                element: root.switches
                content: switches
                width: parent.width
                Column { id: switches; width: parent.width; spacing: Theme.gap }
            }
            UiObject {
                element: root.rows
                content: rows
                width: parent.width
                Column { id: rows; width: parent.width; spacing: Theme.gap }
            }
            UiObject {
                element: root.place
                content: place
                width: parent.width
                Column { id: place; width: parent.width; spacing: Theme.gap }
            }
        }
    }
}
