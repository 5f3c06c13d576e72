import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement bgColor
    required property ImageElement rewardIcon
    required property TextElement rewardDescription
    required property TextElement rewardAmount
    width: parent?.width ?? 0
    height: row.height

    RewardRow {
        id: row
        icon: root.rewardIcon
        text: root.rewardDescription
        amount: root.rewardAmount
        color: root.bgColor.tint
        ink: Theme.buttonOf(color).text
    }
}
