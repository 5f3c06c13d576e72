import QtQuick
import Ui

// Tabs that share the width, a Tab in each child. With `atBottom` it ends the screen: is square and leaves the
// system's bar free.
Rectangle {
    id: root
    property NodeElement element: null
    property bool atBottom: false
    default property alias content: row.data
    implicitHeight: row.height + (atBottom ? 6 + Theme.safeBottom : 8)
    radius: atBottom ? 0 : Theme.radiusSmall + 4
    color: Theme.inactiveTab
    border.color: Theme.panelBorder
    border.width: atBottom ? 0 : 2
    Component.onCompleted: {
        if (element) {
            element.item = root
            element.container = row
        }
    }

    Rectangle {
        visible: root.atBottom
        width: parent.width
        height: 2
        color: Theme.panelBorder
    }
    Row {
        id: row
        x: 4
        y: 4
        width: parent.width - 8
        height: root.atBottom ? 54 : 44
        onWidthChanged: share()
        onVisibleChildrenChanged: share()
        function share() {
            for (let i = 0; i < visibleChildren.length; ++i) {
                visibleChildren[i].width = width / visibleChildren.length
                visibleChildren[i].height = height
            }
        }
    }
}
