import QtQuick
import Ui

// A level: `text` is the number, `element` an image whose colour the game sets.
Rectangle {
    id: root
    property ImageElement element: null
    property var text: ""
    implicitWidth: Math.max(height, label.implicitWidth + 14)
    implicitHeight: 28
    radius: height / 2
    color: element?.tinted ? element.tint : Theme.buttons.main.face
    border.color: label.color
    border.width: 2
    Component.onCompleted: if (element) element.item = root

    Label {
        id: label
        element: root.text
        anchors.centerIn: parent
        size: Theme.small
        font.weight: Font.Black
        ink: Theme.buttons.main.text
    }
}
