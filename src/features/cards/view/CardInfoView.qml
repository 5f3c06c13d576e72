import QtQuick
import Ui
import Style

// The sheet has the theme's colours, what is about the card those of its rarity.
ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ImageElement frame
    required property ImageElement ribbon
    required property ImageElement background
    required property ImageElement descriptionBackground
    required property ImageElement skillIconBackground
    required property ImageElement cardImage
    required property TextElement cardName
    required property TextElement rarityName
    required property ObjectElement levelContainer
    required property TextElement level
    required property ObjectElement levelUpgradeImage
    required property TextElement levelProgress
    required property ImageElement levelProgressBar
    required property ImageElement skillImage
    required property TextElement skillPower
    required property TextElement skillDescription
    required property TextElement openOn
    required property ButtonElement shopButton
    required property ButtonElement upgradeButton
    required property TextElement upgradePrice
    required property ButtonElement equipButton
    required property ObjectElement selected
    readonly property color ink: Theme.buttonOf(ribbon.tint).text

    PopupFrame {
        close: root.closeButton
        spacing: 12

        Rectangle {
            width: parent.width
            height: Math.min(206, root.height * 0.29)
            radius: Theme.radiusSmall
            color: root.background.tint
            border.color: root.frame.tint
            border.width: 3
            Icon {
                show: root.cardImage
                anchors.centerIn: parent
                anchors.verticalCenterOffset: 15
                width: parent.height - 62
                height: width
            }
            Plate {
                anchors.horizontalCenter: parent.horizontalCenter
                y: -8
                width: parent.width - 44
                height: 46
                colors: Theme.buttonOf(root.ribbon.tint)
                Label {
                    element: root.cardName
                    anchors.centerIn: parent
                    width: Math.min(implicitWidth, parent.width - 16)
                    size: Theme.large
                    ink: root.ink
                }
            }
            Rectangle {
                x: 10
                y: parent.height - height - 10
                width: rarity.implicitWidth + 18
                height: 26
                radius: 13
                color: root.descriptionBackground.tint
                Label {
                    id: rarity
                    element: root.rarityName
                    anchors.centerIn: parent
                    size: Theme.small
                    ink: root.ink
                }
            }
        }
        UiObject {
            element: root.levelContainer
            width: parent.width
            height: 44
            Label {
                id: level
                element: root.level
                height: 24
            }
            UiObject {
                element: root.levelUpgradeImage
                x: level.width + 6
                Picture {
                    name: "icons/up"
                    width: 24
                    height: 24
                }
            }
            Label {
                element: root.levelProgress
                height: 24
                anchors.right: parent.right
                size: Theme.small
                ink: Theme.textSoft
            }
            ProgressBar {
                y: 28
                width: parent.width
                height: 16
                value: root.levelProgressBar.fill
                fill: root.levelProgressBar.tint
            }
        }
        Rectangle {
            width: parent.width
            height: Math.max(68, words.height + 20)
            radius: Theme.radiusSmall
            color: root.descriptionBackground.tint
            Rectangle {
                id: skill
                x: 10
                anchors.verticalCenter: parent.verticalCenter
                width: 48
                height: 48
                radius: 24
                color: root.skillIconBackground.tint
                Icon {
                    show: root.skillImage
                    anchors.centerIn: parent
                    width: 36
                    height: 36
                }
            }
            Column {
                id: words
                x: skill.x + skill.width + 10
                width: parent.width - x - 10
                anchors.verticalCenter: parent.verticalCenter
                Label {
                    element: root.skillPower
                    size: Theme.title
                    font.weight: Font.Black
                }
                Label {
                    element: root.skillDescription
                    width: parent.width
                    wrap: true
                    size: Theme.small
                }
            }
        }
        Sentence {
            element: root.openOn
            ink: Theme.textSoft
        }
        PushButton {
            element: root.shopButton
            kind: "special"
            icon: "icons/capsule"
            text: Texts.find("Ui.Card.FindCapsules")
            width: parent.width
        }
        PushButton {
            element: root.upgradeButton
            kind: "buy"
            icon: "icons/science"
            text: Texts.find("Ui.Card.LevelUp") + " · " + root.upgradePrice.text
            width: parent.width
        }
        PushButton {
            element: root.equipButton
            text: Texts.find("Ui.Card.Equip")
            width: parent.width
        }
        UiObject {
            element: root.selected
            anchors.horizontalCenter: parent.horizontalCenter
            Row {
                spacing: 6
                Picture {
                    name: "icons/check"
                    width: 24
                    height: 24
                }
                Label {
                    text: Texts.find("Ui.Card.Equipped")
                    height: 24
                    ink: Theme.textGood
                }
            }
        }
    }
}
