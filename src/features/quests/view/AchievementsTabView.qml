import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property LongListElement achievements
    anchors.fill: parent

    UiLongList {
        element: root.achievements
        x: Theme.gap
        width: parent.width - 2 * x
        height: parent.height
        spacing: Theme.gap
    }
}
