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
        x: root.atBottom ? 0 : 4
        y: 4
        width: parent.width - 2 * x
        height: root.atBottom ? 54 : 44
        readonly property var wishes: Array.from(visibleChildren, tab => tab.implicitWidth)
        onWidthChanged: share()
        onWishesChanged: share()
        // All are equal, unless a long name needs what shorter ones can spare.
        function share() {
            const equal = width / wishes.length
            const spare = wishes.some(wish => wish > equal) ? equal - wishes.reduce((a, b) => a + b) / wishes.length : 0
            for (let i = 0; i < visibleChildren.length; ++i) {
                visibleChildren[i].width = spare === 0 ? equal : wishes[i] + spare
                visibleChildren[i].height = height
            }
        }
    }
}
