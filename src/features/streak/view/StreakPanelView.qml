import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ObjectElement streakContainer
    required property ImageElement streakStatus
    required property TextElement activeStreakDuration
    required property TextElement streakIncome
    required property ObjectElement calendar
    required property TextElement timerText
    required property ObjectElement loginContainer
    required property ButtonElement streakLoginButton
    width: parent?.width ?? 0
    height: panel.height

    Panel {
        id: panel
        width: parent.width
        height: column.height + 24
        Column {
            id: column
            x: Theme.margin
            y: 12
            width: parent.width - 2 * x
            spacing: Theme.gap
            SectionHeader { text: Texts.find("UI.DayStreak.Title") }
            UiObject {
                element: root.streakContainer
                width: parent.width
                Column {
                    width: parent.width
                    spacing: Theme.gap
                    Item {
                        width: parent.width
                        height: 52
                        UiImage {
                            id: flame
                            element: root.streakStatus
                            width: 52
                            height: 52
                        }
                        Label {
                            element: root.activeStreakDuration
                            size: Theme.huge
                            x: flame.width + Theme.gap
                            height: parent.height
                        }
                        Column {
                            anchors.right: parent.right
                            anchors.verticalCenter: parent.verticalCenter
                            Row {
                                anchors.right: parent.right
                                spacing: 6
                                Label { text: Texts.find("UI.DayStreak.Income"); size: Theme.small; ink: Theme.textSoft }
                                Label { element: root.streakIncome; size: Theme.small; ink: Theme.textGood }
                            }
                            Row {
                                anchors.right: parent.right
                                spacing: 6
                                Picture { name: "icons/clock"; width: 22; height: 22 }
                                Label { element: root.timerText; size: Theme.small; height: 22 }
                            }
                        }
                    }
                    UiObject {
                        element: root.calendar
                        width: parent.width
                    }
                }
            }
            UiObject {
                element: root.loginContainer
                width: parent.width
                Column {
                    width: parent.width
                    spacing: Theme.gap
                    Sentence { text: Texts.find("UI.DayStreak.Guest") }
                    PushButton {
                        element: root.streakLoginButton
                        kind: "calm"
                        size: Theme.body
                        text: Texts.find("Ui.Career.Login")
                        anchors.horizontalCenter: parent.horizontalCenter
                    }
                }
            }
        }
    }
}
