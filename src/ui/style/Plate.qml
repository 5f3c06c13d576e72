import QtQuick

// The body of a button: it stands on a thick edge, which a press pushes in. What stands in it moves along.
Item {
    id: root
    property var colors: Theme.buttons.main
    property bool pressed: false
    property real radius: Theme.radiusSmall
    default property alias content: face.data

    Rectangle {
        anchors.fill: parent
        anchors.topMargin: root.pressed ? 3 : 0
        radius: root.radius
        color: root.colors.edge
    }
    Rectangle {
        id: face
        x: 2
        y: root.pressed ? 5 : 2
        width: root.width - 4
        height: root.height - 7
        radius: root.radius - 2
        gradient: Gradient {
            GradientStop { position: 0; color: root.colors.light }
            GradientStop { position: 0.4; color: root.colors.face }
        }
    }
}
