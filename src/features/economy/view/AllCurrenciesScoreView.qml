import QtQuick
import Ui
import Style

SceneItem {
    id: root
    required property ObjectElement profileContainer
    required property ButtonElement profileButton
    required property TextElement notification
    required property TextElement playerLevel
    required property ImageElement experience
    required property TextElement levelPercentage
    required property ObjectElement scienceContainer
    required property ObjectElement streakFreezeContainer
    required property ButtonElement buyScience
    required property ButtonElement buyHard
    required property TextElement softCurrency
    required property TextElement scienceCurrency
    required property TextElement streakFreezeCurrency
    required property TextElement hardCurrency
    width: parent?.width ?? 0

    Row {
        x: 8
        y: Theme.safeTop + 4
        spacing: 4
        UiObject {
            element: root.profileContainer
            height: 48
            ProgressBar {
                x: 38
                y: 12
                width: 70
                value: root.experience.fill
                text: root.levelPercentage
            }
            IconButton {
                element: root.profileButton
                icon: "icons/user"
                width: 48
                height: 48
                Badge { element: root.notification; text: root.notification.text }
            }
            LevelBadge {
                text: root.playerLevel
                height: 22
                x: -4
                y: 28
            }
        }
        CurrencyCounter { text: root.softCurrency; width: 108 }
        UiObject {
            element: root.scienceContainer
            CurrencyCounter { element: root.buyScience; icon: "icons/science"; text: root.scienceCurrency; width: 92 }
        }
        UiObject {
            element: root.streakFreezeContainer
            CurrencyCounter { icon: "icons/freeze"; text: root.streakFreezeCurrency; width: 74 }
        }
        CurrencyCounter { element: root.buyHard; icon: "icons/hard"; text: root.hardCurrency; width: 96 }
    }
}
