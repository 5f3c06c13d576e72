import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ObjectElement lootboxView
    required property ImageElement ribbon
    required property TextElement lootboxName
    required property TextElement availableAmount
    required property TextElement scienceAmount
    required property TextElement cardsAmount
    required property TextElement jackpotChance
    required property ObjectElement obligatoryRewardContainer
    required property ObjectElement obligatoryRewardCollection
    required property ObjectElement possibleRewardContainer
    required property ObjectElement possibleRewardCollection
    required property ObjectElement counterContainer
    required property ButtonElement removeButton
    required property TextElement counter
    required property ButtonElement addButton
    required property ButtonElement buyButton
    required property TextElement buyButtonText
    required property ImageElement nuvelImage

    // One of the three things that everyone asks first.
    component Fact: Rectangle {
        id: fact
        property string icon
        property string title
        property TextElement value
        width: (parent.width - 12) / 3
        height: 76
        radius: Theme.radiusSmall
        color: Theme.panelSoft
        Picture {
            name: fact.icon
            width: 26
            height: 26
            y: 5
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            element: fact.value
            y: 31
            x: 2
            width: parent.width - 4
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            text: fact.title
            y: 52
            x: 2
            width: parent.width - 4
            size: Theme.small
            ink: Theme.textSoft
            horizontalAlignment: Text.AlignHCenter
        }
    }
    component Rewards: UiObject {
        id: rewards
        property string title
        property NodeElement list
        width: parent.width
        height: heading.height + 4 + chips.height
        Label {
            id: heading
            text: rewards.title
            size: Theme.small
            ink: Theme.textSoft
        }
        UiObject {
            element: rewards.list
            content: chips
            y: heading.height + 4
            width: parent.width
            height: chips.height
            Flow {
                id: chips
                width: parent.width
                spacing: 6
            }
        }
    }

    PopupFrame {
        close: root.closeButton
        spacing: 10

        Item {
            width: parent.width
            height: Math.min(216, root.height * 0.3)
            Picture {
                name: "effects/rays"
                anchors.centerIn: capsule
                width: capsule.height * 1.7
                height: width
                opacity: 0.5
            }
            UiObject {
                id: capsule
                element: root.lootboxView
                width: parent.width
                height: parent.height - 30
            }
            Badge {
                element: root.availableAmount
                text: root.availableAmount.text
                x: (parent.width - width) / 2 + capsule.height * 0.24
                y: capsule.height * 0.3 - height / 2
            }
            Icon {
                show: root.ribbon
                width: parent.width
                height: 46
                fillMode: Image.Stretch
                anchors.bottom: parent.bottom
                Label {
                    element: root.lootboxName
                    anchors.centerIn: parent
                    anchors.verticalCenterOffset: -3
                    width: parent.width * 0.74
                    horizontalAlignment: Text.AlignHCenter
                    size: Theme.large
                    ink: "#3B2A3A"
                }
            }
        }
        Row {
            width: parent.width
            spacing: 6
            Fact {
                icon: "icons/science"
                title: Texts.find("Ui.Lootbox.Science")
                value: root.scienceAmount
            }
            Fact {
                icon: "icons/cards"
                title: Texts.find("Ui.Lootbox.Cards")
                value: root.cardsAmount
            }
            Fact {
                icon: "icons/crown"
                title: Texts.find("Ui.Jackpot.Title")
                value: root.jackpotChance
            }
        }
        Rewards {
            element: root.obligatoryRewardContainer
            list: root.obligatoryRewardCollection
            title: Texts.find("Ui.Lootbox.Always")
        }
        Rewards {
            element: root.possibleRewardContainer
            list: root.possibleRewardCollection
            title: Texts.find("Ui.Lootbox.WithLuck")
        }
        Row {
            id: way
            width: parent.width
            spacing: Theme.gap
            UiObject {
                id: stepper
                element: root.counterContainer
                width: 130
                height: Theme.touch + 2
                IconButton {
                    element: root.removeButton
                    icon: "icons/minus"
                    width: 46
                    height: 46
                    anchors.verticalCenter: parent.verticalCenter
                }
                Label {
                    element: root.counter
                    x: 46
                    width: 38
                    height: parent.height
                    size: Theme.title
                    horizontalAlignment: Text.AlignHCenter
                }
                IconButton {
                    element: root.addButton
                    icon: "icons/plus"
                    x: 84
                    width: 46
                    height: 46
                    anchors.verticalCenter: parent.verticalCenter
                }
            }
            PushButton {
                element: root.buyButton
                icon: root.nuvelImage
                text: root.buyButtonText
                size: Theme.title
                wrap: false
                width: way.width - (stepper.visible ? stepper.width + way.spacing : 0)
            }
        }
    }
}
