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
    required property TextElement offlineIncomeDescription
    required property ImageElement dailyRewardIcon
    width: parent?.width ?? 0
    height: row.height

    Rectangle {
        id: row
        width: parent.width
        height: buy.y + buy.height + 10
        radius: Theme.radiusSmall
        color: Theme.panelSoft
        UiObject {
            id: look
            element: root.look
            x: 10
            y: 10
            width: parent.width - 20
            height: column.height
            Column {
                id: column
                width: parent.width
                spacing: 4
                Item {
                    width: parent.width
                    height: 36
                    Icon {
                        show: root.statusIcon
                        width: 52
                        height: 52
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    MembershipName {
                        ribbonColor: root.ribbonColor
                        text: Texts.find(root.statusName.text)
                        x: 60
                        width: parent.width - x
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
                MembershipReward {
                    small: true
                    ground: root.detailItemColor
                    icon: "icons/coin"
                    text: Texts.find("Ui.ActiveBonuses.Income.Title")
                    amount: root.onlineIncomeDescription
                }
                MembershipReward {
                    small: true
                    ground: root.detailItemColor
                    icon: "icons/clock"
                    text: Texts.find("Ui.Membership.OfflineBonus")
                    amount: root.offlineIncomeDescription
                }
                MembershipReward {
                    small: true
                    visible: root.dailyRewardIcon.picture !== ""
                    ground: root.detailItemColor
                    icon: root.dailyRewardIcon
                    text: Texts.find("Ui.MembershipsOverView.DailyReward")
                }
            }
        }
        // Outside what fades: it says why.
        MembershipButton {
            id: buy
            button: root.button
            buttonText: root.buttonText
            stateKey: root.stateKey
            x: look.x
            y: look.y + look.height + 4
            width: look.width
        }
    }
}
