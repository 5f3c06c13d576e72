import QtQuick
import Ui

// A row of a list: `icon`, `title`, a `note` below, and on the right what stands in it.
Rectangle {
    id: root
    property NodeElement element: null
    property var icon: ""
    property var title: ""
    property var note: ""
    default property alias content: side.data
    width: parent ? parent.width : 300
    implicitHeight: Math.max(60, texts.height + 18)
    radius: Theme.radiusSmall
    color: Theme.panelSoft
    Component.onCompleted: if (element) element.item = root

    Icon {
        id: picture
        show: root.icon
        x: 10
        width: 42
        height: 42
        anchors.verticalCenter: parent.verticalCenter
    }
    Column {
        id: texts
        x: picture.visible ? 60 : 14
        width: side.x - x - Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        Label {
            element: root.title
            width: parent.width
            wrap: true
        }
        Label {
            element: root.note
            width: parent.width
            height: text === "" ? 0 : undefined
            wrap: true
            size: Theme.small
            font.weight: Font.DemiBold
            ink: Theme.textSoft
        }
    }
    Row {
        id: side
        x: parent.width - width - 10
        spacing: Theme.gap
        anchors.verticalCenter: parent.verticalCenter
    }
}
