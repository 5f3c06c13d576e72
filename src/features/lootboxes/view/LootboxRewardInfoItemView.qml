import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement icon
    required property TextElement value
    width: row.width + 16
    height: 32

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: "#FFF8EC"
        border.color: Theme.panelBorder
    }
    Row {
        id: row
        x: 8
        height: parent.height
        spacing: 5
        Icon {
            show: root.icon
            width: 22
            height: 22
            anchors.verticalCenter: parent.verticalCenter
        }
        Label {
            element: root.value
            size: Theme.small
            anchors.verticalCenter: parent.verticalCenter
        }
    }
}
