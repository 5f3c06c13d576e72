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
    required property ImageElement dailyRewardImage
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

            MembershipName { ribbonColor: root.ribbonColor; statusName: root.statusName }
            Row {
                visible: root.dailyRewardImage.picture !== ""
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 4
                Label {
                    text: Texts.find("Ui.MembershipsOverView.DailyReward")
                    size: Theme.small
                    anchors.verticalCenter: parent.verticalCenter
                }
                Icon { show: root.dailyRewardImage; width: 26; height: 26 }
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
