import QtQuick
import Style
import Ui

// A status's name on its colour.
Rectangle {
    id: root
    property ImageElement ribbonColor
    property string text
    width: parent?.width ?? 0
    height: 28
    radius: height / 2
    color: ribbonColor.tint

    Label {
        text: root.text
        anchors.centerIn: parent
        width: parent.width - 8
        horizontalAlignment: Text.AlignHCenter
        ink: Theme.buttonOf(root.color).text
    }
}
