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
    required property TextElement onlineIncomeDescription
    required property TextElement offlineIncomeDescription
    required property ImageElement dailyRewardIcon
    width: parent?.width ?? 0
    height: row.height

    component Gift: Item {
        id: gift
        property string title
        property TextElement amount: null
        property ImageElement picture: null
        width: parent.width
        height: 26
        Label {
            text: gift.title
            width: parent.width - 60
            height: parent.height
            size: Theme.small
        }
        Label {
            element: gift.amount ?? ""
            width: parent.width
            height: parent.height
            horizontalAlignment: Text.AlignRight
            ink: Theme.textGood
        }
        Icon {
            show: gift.picture ?? ""
            x: parent.width - width
            width: 26
            height: 26
        }
    }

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
                    height: 52
                    Icon { show: root.statusIcon; width: 52; height: 52 }
                    MembershipName {
                        ribbonColor: root.ribbonColor
                        statusName: root.statusName
                        x: 60
                        width: parent.width - x
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
                Gift { title: Texts.find("Ui.ActiveBonuses.Income.Title"); amount: root.onlineIncomeDescription }
                Gift { title: Texts.find("Ui.Membership.OfflineBonus"); amount: root.offlineIncomeDescription }
                Gift {
                    visible: root.dailyRewardIcon.picture !== ""
                    title: Texts.find("Ui.MembershipsOverView.DailyReward")
                    picture: root.dailyRewardIcon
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
