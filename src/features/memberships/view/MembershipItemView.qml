import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement ribbonColor
    required property TextElement statusName
    required property ImageElement statusIcon
    required property ObjectElement look
    required property ButtonElement button
    required property TextElement buttonText
    required property TextElement stateKey
    required property ImageElement detailItemColor
    required property TextElement onlineIncomeDescription
    required property ImageElement dailyRewardIcon
    implicitWidth: 142
    height: card.height

    UiObject {
        element: root.look
        width: parent.width
        height: card.height
        Card {
            id: card
            width: parent.width
            picture: root.statusIcon
            pictureHeight: 72

            MembershipName { ribbonColor: root.ribbonColor; text: Texts.find(root.statusName.text) }
            MembershipReward {
                ground: root.detailItemColor
                icon: "icons/coin"
                text: root.onlineIncomeDescription
            }
            MembershipReward {
                visible: root.dailyRewardIcon.picture !== ""
                ground: root.detailItemColor
                icon: root.dailyRewardIcon
                text: Texts.find("Ui.MembershipsOverView.DailyReward")
            }
            Item { width: 1; height: buy.height }
        }
    }
    // Outside what fades: it says why.
    MembershipButton {
        id: buy
        button: root.button
        buttonText: root.buttonText
        stateKey: root.stateKey
        x: 10
        y: card.height - height - 12
        width: parent.width - 2 * x
    }
}
