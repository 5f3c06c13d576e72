import QtQuick
import Style
import Ui

// A segment of the wheel, drawn as the one at the top.
ViewItem {
    id: root
    required property ImageElement sprite
    required property TextElement text
    anchors.fill: parent

    UiImage {
        element: root.sprite
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.19
        width: parent.width * 0.125
        height: width
    }
    Label {
        element: root.text
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.075
        width: parent.width * 0.3
        height: parent.height * 0.12
        size: Theme.small
        ink: "#4A3340"
        lineHeight: 0.85
        horizontalAlignment: Text.AlignHCenter
    }
}
