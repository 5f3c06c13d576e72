import QtQuick
import Ui

ViewItem {
    id: root
    required property ImageElement bgColor
    required property ImageElement rewardIcon
    required property TextElement rewardDescription
    required property TextElement rewardAmount
    width: parent?.width ?? 0
    height: row.height

    MembershipReward {
        id: row
        icon: root.rewardIcon
        text: root.rewardDescription
        amount: root.rewardAmount
        ground: root.bgColor
    }
}
