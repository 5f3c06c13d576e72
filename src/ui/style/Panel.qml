import QtQuick

// A rounded sheet with a soft shadow, for whatever a screen is made of.
Rectangle {
    id: root
    radius: Theme.radius
    color: Theme.panel
    border.color: Theme.panelBorder
    border.width: 2

    Rectangle {
        z: -1
        y: 4
        width: parent.width
        height: parent.height
        radius: parent.radius
        color: Theme.shadow
    }
}
