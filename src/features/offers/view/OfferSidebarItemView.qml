import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ButtonElement button
    required property ImageElement icon
    required property TextElement timerText
    width: 44
    height: 44 + (timerText.text === "" ? 0 : 12)

    IconButton {
        element: root.button
        kind: "special"
        icon: root.icon
        width: 44
        height: 44
    }
    // Grows to the right, since the edge of the screen is on the left.
    Rectangle {
        visible: root.timerText.text !== ""
        y: 36
        width: time.width + 8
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
