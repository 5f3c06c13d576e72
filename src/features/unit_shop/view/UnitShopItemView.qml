import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ImageElement itemSprite
    required property ObjectElement lockImage
    required property ImageElement levelBGColor
    required property TextElement unitLevelText
    required property TextElement itemName
    required property TextElement income
    required property TextElement discount
    required property TextElement freeUnitNotification
    required property ButtonElement buyButton
    required property ImageElement currencyImage
    required property TextElement price
    required property ParticlesElement bought
    width: 144
    height: card.height

    Card {
        id: card
        width: parent.width
        picture: root.itemSprite
        // Two rows fit on a common phone.
        pictureHeight: 74
        spacing: 1
        over: [
            LevelBadge {
                element: root.levelBGColor
                text: root.unitLevelText
                x: 4
                y: 4
            },
            Badge {
                element: root.discount
                text: root.discount.text
                x: parent.width - width - 4
                y: 4
            },
            UiObject {
                element: root.lockImage
                x: parent.width - width - 4
                y: parent.height - height - 4
                width: 26
                height: 26
                Picture {
                    name: "icons/lock"
                    anchors.fill: parent
                }
            },
            Burst {
                element: root.bought
                pictures: ["effects/sparkle", "icons/paw"]
                count: 8
                reach: 58
                x: parent.width / 2
                y: parent.height / 2
            }
        ]

        Sentence {
            element: root.itemName
            height: 36
            size: Theme.small
            lineHeight: 0.9
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: -4
            Label {
                text: Texts.find("Ui.Shop.Earnings")
                size: Theme.small
                ink: Theme.textSoft
                anchors.horizontalCenter: parent.horizontalCenter
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                Label {
                    element: root.income
                    size: Theme.small
                    ink: Theme.textGood
                }
                Label {
                    text: Texts.find("Ui.Shop.EarningsPerSec")
                    size: Theme.small
                    ink: Theme.textGood
                }
            }
        }
        PushButton {
            readonly property bool isNarrow: root.width < 130
            element: root.buyButton
            anchors.horizontalCenter: parent.horizontalCenter
            width: parent.width + (isNarrow ? 12 : 0)
            icon: root.currencyImage
            iconSize: isNarrow ? 18 : 26
            text: root.price
            size: Theme.body
            wrap: !element.interactable  // then it says why
            Badge {
                element: root.freeUnitNotification
                text: root.freeUnitNotification.text
            }
        }
    }
}
