import QtQuick
import Ui
import Style

// Who is shown shares the width, by the longest amounts that may come.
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
    required property ObjectElement statusContainer
    required property ButtonElement buyStatus
    required property ImageElement statusIcon
    required property TextElement softCurrency
    required property TextElement scienceCurrency
    required property TextElement streakFreezeCurrency
    required property TextElement hardCurrency
    width: parent?.width ?? 0
    height: Theme.safeTop + 56

    component Counter: CurrencyCounter {
        property int characters
        property real share  // of the width, for each character
        property bool isNarrow
        iconSize: isNarrow ? 20 : 26
        width: share * characters
    }

    Row {
        id: bar
        readonly property int characters: soft.characters + hard.characters + (science.visible ? science.characters : 0)
                                          + (freeze.visible ? freeze.characters : 0)
        readonly property bool isNarrow: science.visible && width < 330
        readonly property int count: 2 + profile.visible + status.visible + science.visible + freeze.visible
        readonly property real free: width - (profile.visible ? profile.width : 0) - (status.visible ? status.width : 0)
                                     - (count - 1) * spacing
        readonly property real share: free / characters
        x: 6
        y: Theme.safeTop + 4
        width: Math.min(parent.width, 480) - 2 * x
        spacing: 4
        UiObject {
            id: profile
            element: root.profileContainer
            width: 48
            height: 48
            IconButton {
                element: root.profileButton
                icon: "icons/user"
                width: 46
                height: 46
                Badge { element: root.notification; text: root.notification.text }
            }
            LevelBadge {
                text: root.playerLevel
                height: 20
                x: -3
                y: -3
            }
            ProgressBar {
                y: 32
                width: 48
                height: 18
                value: root.experience.fill
                text: root.levelPercentage
            }
        }
        UiObject {
            id: status
            element: root.statusContainer
            width: bar.isNarrow ? 32 : 44
            height: 48
            UiButton {
                element: root.buyStatus
                x: (parent.width - width) / 2
                width: 44
                height: 48
                Icon { show: root.statusIcon; width: bar.isNarrow ? 36 : 44; height: width; anchors.centerIn: parent }
            }
        }
        Counter { id: soft; characters: 7; share: bar.share; isNarrow: bar.isNarrow; text: root.softCurrency }
        UiObject {
            id: science
            readonly property int characters: 6
            element: root.scienceContainer
            Counter { characters: 6; share: bar.share; isNarrow: bar.isNarrow; element: root.buyScience; icon: "icons/science"; text: root.scienceCurrency }
        }
        UiObject {
            id: freeze
            readonly property int characters: 4
            element: root.streakFreezeContainer
            Counter { characters: 4; share: bar.share; isNarrow: bar.isNarrow; icon: "icons/freeze"; text: root.streakFreezeCurrency }
        }
        Counter { id: hard; characters: 10; share: bar.share; isNarrow: bar.isNarrow; element: root.buyHard; icon: "icons/hard"; text: root.hardCurrency }
    }
}
