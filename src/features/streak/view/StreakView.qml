import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ButtonElement backButton
    required property ImageElement dayImage
    required property ParticlesElement dayFire
    required property TextElement activeStreakDuration
    required property ImageElement scrollableDaysCounter
    required property TextElement oldStreakDaysAmount
    required property TextElement newStreakDaysAmount
    required property ObjectElement headerContainer
    required property ObjectElement calendar
    required property ObjectElement streakRewardTexts
    required property TextElement statusRewardText
    required property TextElement incomeRewardText
    required property ObjectElement timerContainer
    required property TextElement timerText
    required property ButtonElement closeRewardButton

    component Days: Label {
        size: 40
        font.weight: Font.Black
        width: 110
        height: 56
        horizontalAlignment: Text.AlignHCenter
    }
    component Reward: Row {
        id: reward
        property string icon
        property TextElement element
        visible: element.text !== ""
        width: parent.width
        spacing: Theme.gap
        Picture {
            id: picture
            name: reward.icon
            width: 30
            height: 30
        }
        Label {
            element: reward.element
            width: parent.width - picture.width - parent.spacing
            wrap: true
            anchors.verticalCenter: parent.verticalCenter
        }
    }

    PopupFrame {
        title: Texts.find("UI.DayStreak.Title")
        close: root.backButton
        spacing: 12

        Item {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 110
            height: 166
            UiImage {
                id: flame
                element: root.dayImage
                width: 110
                height: 110
                transformOrigin: Item.Bottom
                SequentialAnimation on scale {
                    running: root.visible
                    loops: Animation.Infinite
                    NumberAnimation { to: 1.04; duration: 900; easing.type: Easing.InOutSine }
                    NumberAnimation { to: 0.98; duration: 900; easing.type: Easing.InOutSine }
                }
                // It flares up when it is lit.
                Connections {
                    target: root.dayFire
                    function onBurst() { flare.restart() }
                }
                transform: Scale { id: flared; origin.x: 55; origin.y: 110; yScale: xScale }
                NumberAnimation {
                    id: flare
                    target: flared
                    property: "xScale"
                    from: 1.5
                    to: 1
                    duration: 600
                    easing.type: Easing.OutBack
                }
            }
            Burst {
                element: root.dayFire
                pictures: ["effects/sparkle", "icons/paw"]
                count: 12
                reach: 90
                duration: 700
                x: 55
                y: 55
            }
            Days {
                element: root.activeStreakDuration
                y: 110
            }
            UiObject {
                element: root.scrollableDaysCounter
                y: 110
                width: 110
                height: 56
                clip: true
                Column {
                    y: -56 * root.scrollableDaysCounter.fill
                    Days { element: root.oldStreakDaysAmount }
                    Days { element: root.newStreakDaysAmount }
                }
            }
        }
        UiObject {
            element: root.headerContainer
            width: parent.width
            Sentence { text: Texts.find("UI.DayStreak.Header") }
        }
        UiObject {
            element: root.calendar
            width: parent.width
        }
        UiObject {
            element: root.streakRewardTexts
            width: parent.width
            Column {
                width: parent.width
                spacing: 6
                Reward { icon: "icons/status-weekly-silver"; element: root.statusRewardText }
                Reward { icon: "icons/percent"; element: root.incomeRewardText }
            }
        }
        Item {
            width: parent.width
            height: 28
            UiObject {
                element: root.timerContainer
                anchors.fill: parent
                Row {
                    anchors.centerIn: parent
                    spacing: 6
                    Picture { name: "icons/clock"; width: 24; height: 24 }
                    Label { text: Texts.find("UI.DayStreak.Timer"); height: 24; ink: Theme.textSoft }
                    Label { element: root.timerText; height: 24 }
                }
            }
            Label {
                visible: root.closeRewardButton.item?.visible ?? false
                text: Texts.find("UI.DayStreak.TapToContinue")
                anchors.centerIn: parent
                ink: Theme.textAccent
            }
        }
    }
    UiButton {
        element: root.closeRewardButton
        anchors.fill: parent
    }
}
