import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ButtonElement button
    required property ImageElement icon
    required property TextElement timerText
    width: timerText.text === "" ? 46 : time.width + 8
    height: 46

    IconButton {
        element: root.button
        kind: "special"
        icon: root.icon
        anchors.horizontalCenter: parent.horizontalCenter
        width: 46
        height: 46
    }
    Rectangle {
        visible: root.timerText.text !== ""
        anchors.horizontalCenter: parent.horizontalCenter
        y: 32
        width: time.width + 6
        height: 20
        radius: 10
        color: Theme.panel
        border.color: Theme.panelBorder
        Label {
            id: time
            element: root.timerText
            anchors.centerIn: parent
            size: Theme.small
        }
    }
}
