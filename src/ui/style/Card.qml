import QtQuick
import Ui

// A thing in a shop or a collection: its `picture`, its `title`, and what stands in it below. `over` lies on the
// picture: a level, a discount, a lock.
Panel {
    id: root
    property NodeElement element: null
    property var picture: ""
    property var title: ""
    property real pictureHeight: 84
    property alias spacing: column.spacing
    property alias over: frame.data
    default property alias content: column.data
    implicitWidth: 156
    implicitHeight: column.y + column.height + 12
    radius: Theme.radiusSmall + 4
    Component.onCompleted: if (element) element.item = root

    Rectangle {
        id: frame
        x: 6
        y: 6
        width: parent.width - 12
        height: root.pictureHeight + 8
        radius: Theme.radiusSmall
        color: Theme.panelSoft
        Icon {
            show: root.picture
            anchors.centerIn: parent
            width: parent.width - 12
            height: root.pictureHeight
        }
    }
    Column {
        id: column
        x: 10
        y: root.pictureHeight + 18
        width: parent.width - 20
        spacing: 4
        Label {
            element: root.title
            visible: root.title !== ""
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
