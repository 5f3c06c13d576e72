import QtQuick
import Ui

// A value that the finger sets.
UiButton {
    id: root
    readonly property real value: (element as SliderElement)?.value ?? 0
    implicitWidth: 200
    implicitHeight: Theme.touch

    ProgressBar {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        height: 16
        value: root.value
    }
    Rectangle {
        x: (parent.width - width) * root.value
        anchors.verticalCenter: parent.verticalCenter
        width: 28
        height: 28
        radius: 14
        color: "white"
        border.color: Theme.buttons.main.edge
        border.width: 3
    }
}
