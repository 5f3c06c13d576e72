import QtQuick

// Something is under way.
Item {
    id: root
    implicitWidth: 64
    implicitHeight: 64
    RotationAnimation on rotation {
        running: root.visible
        loops: Animation.Infinite
        from: 0
        to: 360
        duration: 1100
    }
    Repeater {
        model: 8
        Rectangle {
            required property int index
            readonly property real angle: index * Math.PI / 4
            width: parent.width * (0.09 + 0.013 * index)
            height: width
            radius: width / 2
            x: parent.width / 2 + Math.sin(angle) * parent.width * 0.38 - width / 2
            y: parent.height / 2 - Math.cos(angle) * parent.height * 0.38 - height / 2
            color: Theme.buttons.main.face
            opacity: 0.3 + 0.1 * index
        }
    }
}
