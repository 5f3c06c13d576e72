import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement medalImage
    required property ImageElement rewardImage
    required property TextElement rewardAmountText
    width: parent ? parent.width : 256
    height: Math.max(54, amount.height + 12)

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panelSoft
    }
    Icon {
        show: root.medalImage
        x: 6
        width: 42
        height: 42
        anchors.verticalCenter: parent.verticalCenter
    }
    Icon {
        show: root.rewardImage
        x: 50
        width: 40
        height: 40
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: amount
        element: root.rewardAmountText
        x: 94
        width: parent.width - x - 6
        wrapMode: Text.WordWrap  // once the smallest letters don't fit on one line
        size: text.includes("\n") ? Theme.small : Theme.body
        anchors.verticalCenter: parent.verticalCenter
    }
}
