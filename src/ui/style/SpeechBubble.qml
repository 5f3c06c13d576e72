import QtQuick

// What a cat says. The tail points down to it, `tail` of the width from the left.
Panel {
    id: root
    property var text: ""
    property real tail: 0.2
    width: Math.min(label.implicitWidth + 32, 280)
    height: label.height + 24
    radius: 18

    Rectangle {
        x: root.width * root.tail - width / 2
        y: root.height - height / 2 - 2
        width: 18
        height: 18
        rotation: 45
        antialiasing: true
        color: root.color
        border.color: root.border.color
        border.width: 2
    }
    Rectangle {
        x: root.width * root.tail - width / 2
        y: root.height - height - 2
        width: 32
        height: 13
        color: root.color
    }
    Label {
        id: label
        element: root.text
        x: 16
        y: 12
        width: parent.width - 32
        wrap: true
        font.weight: Font.Bold
    }
}
