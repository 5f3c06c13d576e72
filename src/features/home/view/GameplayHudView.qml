import QtQuick
import Ui
import Style

OverlayItem {
    id: root
    required property ObjectElement hudTabsCollection
    width: parent?.width ?? 0
    height: bar.height
    anchors.bottom: parent?.bottom

    TabBar {
        id: bar
        element: root.hudTabsCollection
        atBottom: true
        width: parent.width
    }
}
