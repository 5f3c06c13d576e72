import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement rewardIcon
    required property ImageElement rewardIconBackground
    required property ImageElement rewardRareRibbon
    required property TextElement nameText
    required property TextElement amountText
    required property ObjectElement cardInfoContainer
    required property TextElement rewardRareText
    required property TextElement rewardDescription
    required property TextElement levelText
    required property TextElement cardAvailableText
    required property ImageElement cardAvailableFill
    required property ImageElement skillIcon
    required property TextElement skillAmountText
    required property TextElement skillDescriptionText
    required property ObjectElement scoreContainer
    required property TextElement scoreDescriptionText
    required property ImageElement currencyHaveImage
    required property TextElement currencyHaveAmountText
    readonly property var colors: Theme.buttonOf(rewardRareRibbon.tint)
    width: 288
    height: sheet.height

    Panel {
        id: sheet
        width: parent.width
        height: content.y + content.height + 14
        border.color: root.colors.edge
        border.width: 3

        Column {
            id: content
            x: 12
            y: 32
            width: parent.width - 2 * x
            spacing: 10

            Rectangle {
                width: parent.width
                height: 136
                radius: Theme.radiusSmall
                color: root.rewardIconBackground.tint
                Picture {
                    name: "effects/glow"
                    anchors.centerIn: icon
                    width: 190
                    height: 190
                }
                Icon {
                    id: icon
                    show: root.rewardIcon
                    width: 118
                    height: 118
                    x: cardInfo.visible ? 8 : (parent.width - width) / 2
                    anchors.verticalCenter: parent.verticalCenter
                }
                Rectangle {
                    visible: cardInfo.visible
                    x: icon.x + icon.width + 6
                    y: 14
                    width: parent.width - x - 10
                    height: words.height + 16
                    radius: 14
                    color: Theme.panel
                    Label {
                        id: words
                        element: root.rewardDescription
                        x: 8
                        y: 8
                        width: parent.width - 16
                        wrap: true
                        size: Theme.small
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
                Plate {
                    x: parent.width - width - 8
                    y: parent.height - height + 8
                    width: amount.implicitWidth + 28
                    height: 44
                    colors: Theme.buttons.main
                    Label {
                        id: amount
                        element: root.amountText
                        anchors.centerIn: parent
                        size: Theme.title + 2
                        font.weight: Font.Black
                        ink: Theme.buttons.main.text
                    }
                }
            }
            UiObject {
                id: cardInfo
                element: root.cardInfoContainer
                width: parent.width
                height: card.height
                Column {
                    id: card
                    width: parent.width
                    spacing: 6
                    Item {
                        width: parent.width
                        height: 22
                        Label { element: root.levelText; height: parent.height }
                        Label {
                            element: root.rewardRareText
                            height: parent.height
                            anchors.right: parent.right
                            size: Theme.small
                            ink: Theme.textSoft
                        }
                    }
                    Row {
                        width: parent.width
                        spacing: 8
                        ProgressBar {
                            width: parent.width - parent.spacing - experience.width
                            height: 16
                            anchors.verticalCenter: parent.verticalCenter
                            value: root.cardAvailableFill.fill
                            fill: root.cardAvailableFill.tint
                        }
                        Label {
                            id: experience
                            element: root.cardAvailableText
                            size: Theme.small
                            ink: Theme.textSoft
                        }
                    }
                    Row {
                        width: parent.width
                        spacing: 8
                        Icon { show: root.skillIcon; width: 40; height: 40; anchors.verticalCenter: parent.verticalCenter }
                        Label {
                            id: power
                            element: root.skillAmountText
                            size: Theme.large
                            font.weight: Font.Black
                            anchors.verticalCenter: parent.verticalCenter
                        }
                        Label {
                            element: root.skillDescriptionText
                            width: parent.width - x
                            wrap: true
                            size: Theme.small
                            anchors.verticalCenter: parent.verticalCenter
                        }
                    }
                }
            }
            UiObject {
                element: root.scoreContainer
                width: parent.width
                height: score.height
                Column {
                    id: score
                    width: parent.width
                    spacing: 8
                    Sentence { element: root.scoreDescriptionText }
                    Rectangle {
                        anchors.horizontalCenter: parent.horizontalCenter
                        width: have.width + 36
                        height: 44
                        radius: height / 2
                        color: root.rewardIconBackground.tint
                        Row {
                            id: have
                            anchors.centerIn: parent
                            spacing: 8
                            Label {
                                text: Texts.find("Lootbox.CurrencyReward.YouHave")
                                ink: root.currencyHaveAmountText.tint
                                anchors.verticalCenter: parent.verticalCenter
                            }
                            Icon { show: root.currencyHaveImage; width: 34; height: 34 }
                            Label {
                                element: root.currencyHaveAmountText
                                size: Theme.title
                                font.weight: Font.Black
                                anchors.verticalCenter: parent.verticalCenter
                            }
                        }
                    }
                }
            }
        }
    }
    Plate {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -20
        width: parent.width - 40
        height: 46
        colors: root.colors
        Label {
            element: root.nameText
            anchors.centerIn: parent
            width: Math.min(implicitWidth, parent.width - 16)
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
            ink: root.colors.text
        }
    }
}
