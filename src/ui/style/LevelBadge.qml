import QtQuick
import Ui

// A level on its colour: `text` is the number; `element`, an image whose colour the game sets, replaces the
// colour that goes with the number.
Rectangle {
    id: root
    property ImageElement element: null
    property var text: ""
    readonly property var colors: Theme.levels[Math.max(0, (parseInt(label.text) || 1) - 1) % 10]
    implicitWidth: Math.max(height, label.implicitWidth + 14)
    implicitHeight: 28
    radius: height / 2
    color: element?.tinted ? element.tint : colors.face
    border.color: colors.text
    border.width: 2
    Component.onCompleted: if (element) element.item = root

    Label {
        id: label
        element: root.text
        anchors.centerIn: parent
        size: Theme.small
        font.weight: Font.Black
        ink: root.colors.text
    }
}
