import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ObjectElement rewardsCollection
    required property ObjectElement bonusView
    required property TextElement bonusValueText
    required property ObjectElement cardSpawnPoint
    required property ObjectElement maxBonusText
    required property ButtonElement continueButton
    ground: Theme.background

    Picture {
        name: "effects/rays"
        width: parent.width * 1.6
        height: width
        anchors.horizontalCenter: parent.horizontalCenter
        y: column.y + column.height / 2 - height / 2
        opacity: 0.5
    }
    Confetti {}
    Column {
        id: column
        y: Math.max(Theme.safeTop + 64, (button.y - height) / 2)
        width: parent.width
        spacing: Theme.margin
        Ribbon {
            kind: "buy"
            text: Texts.find("UI.DayStreak.Reward.Title")
            anchors.horizontalCenter: parent.horizontalCenter
        }
        UiObject {
            element: root.rewardsCollection
            content: cards
            z: 1  // they fly in over what stands below
            anchors.horizontalCenter: parent.horizontalCenter
            Grid {
                id: cards
                columns: visibleChildren.length === 4 ? 2 : 3
                spacing: Theme.gap
            }
        }
        Column {
            width: Math.min(parent.width - 2 * Theme.margin, 400)
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            UiObject {
                element: root.bonusView
                width: parent.width
                RewardRow {
                    icon: "icons/percent"
                    text: Texts.find("UI.DayStreak.Reward.Bonus")
                    amount: root.bonusValueText
                }
            }
            UiObject {
                element: root.maxBonusText
                width: parent.width
                Sentence {
                    text: Texts.find("UI.DayStreak.Reward.MaxBonus")
                    ink: Theme.textGood
                }
            }
        }
    }
    UiObject {
        element: root.cardSpawnPoint
        width: 1
        height: 1
        x: parent.width / 2
        y: parent.height
    }
    PushButton {
        id: button
        element: root.continueButton
        text: Texts.find("UI.DayStreak.Reward.Continue")
        width: 220
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - Theme.margin - Theme.safeBottom
    }
}
