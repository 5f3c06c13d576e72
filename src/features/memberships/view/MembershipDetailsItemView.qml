import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement bgColor
    required property ImageElement rewardIcon
    required property TextElement rewardDescription
    required property TextElement rewardAmount
    readonly property color ink: Theme.buttonOf(root.bgColor.tint).text
    width: parent?.width ?? 0
    height: Math.max(48, label.height + 12)

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: root.bgColor.tint
    }
    Icon {
        show: root.rewardIcon
        x: 8
        width: 34
        height: 34
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: label
        element: root.rewardDescription
        x: 50
        width: amount.x - x - 6
        anchors.verticalCenter: parent.verticalCenter
        wrap: true
        ink: root.ink
    }
    Label {
        id: amount
        element: root.rewardAmount
        x: parent.width - width - 10
        anchors.verticalCenter: parent.verticalCenter
        size: Theme.large
        ink: root.ink
    }
}
