import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement headerText
    required property ObjectElement textItem
    required property ObjectElement unitItem
    required property ImageElement itemSprite
    required property TextElement unitLevelText
    required property TextElement unitName
    required property TextElement income
    required property ObjectElement scienceItem
    required property ImageElement rewardIcon
    required property TextElement rewardCount
    required property TextElement balance
    required property TextElement valueText
    required property ButtonElement buyButton
    required property ButtonElement closeButton

    PopupFrame {
        close: root.closeButton

        Sentence {
            element: root.headerText
            size: Theme.large
        }
        UiObject {
            element: root.textItem
            width: parent.width
            Sentence {
                text: Texts.find("Ui.ConfirmPurchase.Text")
                size: Theme.large
            }
        }
        UiObject {
            element: root.unitItem
            anchors.horizontalCenter: parent.horizontalCenter
            Card {
                width: 176
                picture: root.itemSprite
                title: root.unitName
                pictureHeight: 104
                over: LevelBadge {
                    text: root.unitLevelText
                    x: 4
                    y: 4
                }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    Label { element: root.income; ink: Theme.textGood }
                    Label { text: Texts.find("Ui.Shop.EarningsPerSec"); ink: Theme.textGood }
                }
            }
        }
        UiObject {
            element: root.scienceItem
            anchors.horizontalCenter: parent.horizontalCenter
            Card {
                width: 176
                picture: root.rewardIcon
                title: root.rewardCount
                pictureHeight: 104
            }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 4
            Label { text: Texts.find("Ui.ConfirmPurchase.Balance"); ink: Theme.textSoft }
            Icon { show: "icons/hard"; width: 20; height: 20 }
            Label { element: root.balance }
        }
        PushButton {
            element: root.buyButton
            kind: "buy"
            icon: "icons/hard"
            text: root.valueText
            width: 176
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
