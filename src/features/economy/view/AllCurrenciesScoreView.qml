import QtQuick
import Ui
import Style

// The shown counters share the width: each has the room that its amount needs, and an equal part of what is left.
OverlayItem {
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
    required property TextElement statusText
    required property TextElement softCurrency
    required property TextElement scienceCurrency
    required property TextElement streakFreezeCurrency
    required property TextElement hardCurrency
    width: parent?.width ?? 0
    height: Theme.safeTop + 56

    component Counter: CurrencyCounter {
        property real spare
        property bool isNarrow
        property real usual  // what most players' amounts need, up to "999,999aa", "99,999" and "9999.99"
        readonly property real most: Math.max(leastWidth, usual)
        iconSize: isNarrow ? 20 : 26
        width: leastWidth + spare
    }

    Row {
        id: bar
        readonly property bool isNarrow: width < 330
        readonly property int counters: 2 + science.visible + freeze.visible
        readonly property real needed: soft.leastWidth + hard.leastWidth + (counters - 1) * spacing
                                       + (profile.visible ? profile.width + spacing : 0)
                                       + (status.visible ? status.width + spacing : 0)
                                       + (science.visible ? scienceCounter.leastWidth : 0)
                                       + (freeze.visible ? freezeCounter.leastWidth : 0)
        readonly property real spare: (width - needed) / counters
        // By the present amounts the membership's name would come and go as they grow, and move the coins beside it.
        readonly property real mostNeeded: soft.most + hard.most + counters * spacing
                                           + (profile.visible ? Math.max(70, profile.width) + spacing : 0)
                                           + (science.visible ? scienceCounter.most : 0)
        readonly property bool hasName: !isNarrow && mostNeeded + name.width <= width
        x: 6
        y: Theme.safeTop + 4
        width: Math.min(parent.width, 480) - 2 * x
        spacing: 4
        UiObject {
            id: profile
            element: root.profileContainer
            width: Math.max(48, percentage.x + percentage.width + 4)
            height: 48
            IconButton {
                element: root.profileButton
                icon: "icons/user"
                width: 46
                height: 46
                anchors.horizontalCenter: parent.horizontalCenter
                Badge { element: root.notification; text: root.notification.text }
            }
            ProgressBar {
                x: level.width / 2
                y: 32
                width: parent.width - x
                height: 18
                value: root.experience.fill
            }
            LevelBadge {
                id: level
                text: root.playerLevel
                y: 31
                width: Math.max(height, implicitWidth - 6)
                height: 20
            }
            Label {
                id: percentage
                element: root.levelPercentage
                x: level.width + 1
                y: level.y
                height: level.height
                size: Theme.small
            }
        }
        UiObject {
            id: status
            element: root.statusContainer
            width: bar.isNarrow ? 32 : bar.hasName ? name.width : 44
            height: 48
            UiButton {
                element: root.buyStatus
                x: (parent.width - width) / 2
                width: Math.max(44, parent.width)
                height: 48
                Icon {
                    show: root.statusIcon
                    width: bar.isNarrow ? 36 : 44
                    height: width
                    anchors.centerIn: parent
                    anchors.verticalCenterOffset: bar.hasName ? -12 : 0
                }
                // Around the name, since the game shows an element's own item.
                Item {
                    visible: bar.hasName
                    anchors.fill: parent
                    Caption {
                        id: name
                        text: Texts.find(root.statusText.text)
                        y: 26
                        width: Math.max(44, implicitWidth - 2)
                        anchors.horizontalCenter: parent.horizontalCenter
                        Component.onCompleted: root.statusText.item = name
                    }
                }
            }
        }
        Counter { id: soft; usual: 101; spare: bar.spare; isNarrow: bar.isNarrow; text: root.softCurrency }
        UiObject {
            id: science
            element: root.scienceContainer
            Counter { id: scienceCounter; usual: 77; spare: bar.spare; isNarrow: bar.isNarrow; element: root.buyScience; icon: "icons/science"; text: root.scienceCurrency }
        }
        UiObject {
            id: freeze
            element: root.streakFreezeContainer
            Counter { id: freezeCounter; spare: bar.spare; isNarrow: bar.isNarrow; icon: "icons/freeze"; text: root.streakFreezeCurrency }
        }
        Counter { id: hard; usual: 85; spare: bar.spare; isNarrow: bar.isNarrow; element: root.buyHard; icon: "icons/hard"; text: root.hardCurrency }
    }
}
