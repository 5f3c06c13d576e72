import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement icon
    required property TextElement value
    // On a card in the shop there is little room.
    readonly property bool small: width < 220
    width: parent?.width ?? 0
    height: Math.max(small ? 28 : 40, text.height + 8)

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panelSoft
    }
    Icon {
        id: picture
        show: root.icon
        x: 8
        width: root.small ? 22 : 32
        height: width
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: text
        element: root.value
        x: picture.x + picture.width + 8
        width: parent.width - x - 6
        wrap: true
        size: root.small ? Theme.small : Theme.body
        lineHeight: 0.95
        anchors.verticalCenter: parent.verticalCenter
    }
}
