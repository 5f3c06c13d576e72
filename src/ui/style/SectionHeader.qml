import QtQuick

// Names what follows in a list.
Item {
    id: root
    property var text: ""
    width: parent ? parent.width : 300
    implicitHeight: 32

    Label {
        id: label
        element: root.text
        anchors.centerIn: parent
        width: Math.min(implicitWidth, parent.width - 48)
        ink: Theme.textAccent
    }
    Rectangle {
        y: parent.height / 2
        width: label.x - 10
        height: 2
        radius: 1
        color: Theme.panelBorder
    }
    Rectangle {
        x: label.x + label.width + 10
        y: parent.height / 2
        width: parent.width - x
        height: 2
        radius: 1
        color: Theme.panelBorder
    }
}
