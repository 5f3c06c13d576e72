import QtQuick
import Ui

// How far something is: `value` from 0 to 1, with a `text` on it if there is one.
Rectangle {
    id: root
    property NodeElement element: null
    property real value: 0
    property var text: ""
    property color fill: Theme.progress
    implicitWidth: 160
    implicitHeight: 24
    radius: height / 2
    color: Theme.progressTrack
    border.color: Theme.panelBorder
    border.width: 2
    Component.onCompleted: if (element) element.item = root

    Rectangle {
        x: 3
        y: 3
        height: parent.height - 6
        width: Math.max(height, (parent.width - 6) * Math.min(1, root.value))
        visible: root.value > 0
        radius: height / 2
        color: root.fill
    }
    Label {
        element: root.text
        anchors.centerIn: parent
        width: Math.min(implicitWidth, parent.width - 16)
        size: Theme.small
    }
}
