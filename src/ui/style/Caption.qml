import QtQuick

// A few words on a small plate, as below a round button.
Rectangle {
    id: root
    property var text: ""
    implicitWidth: label.width + 12
    implicitHeight: 20
    radius: height / 2
    color: Theme.panel
    border.color: Theme.panelBorder
    Label {
        id: label
        element: root.text
        anchors.centerIn: parent
        size: Theme.small
    }
}
