import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property TextElement activeStreakDuration
    required property TextElement streakSavePrice
    required property ButtonElement buyButton
    required property ButtonElement closeButton
    required property ObjectElement warningFrame
    required property ButtonElement warningAcceptButton
    required property ButtonElement warningCancelButton

    PopupFrame {
        title: Texts.find("UI.DayStreak.Save.Title")
        kind: "danger"
        close: root.closeButton

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            Picture {
                name: "icons/streak-off"
                width: 96
                height: 96
            }
            Label {
                element: root.activeStreakDuration
                size: 44
                font.weight: Font.Black
                height: 96
            }
        }
        Sentence { text: Texts.find("UI.DayStreak.Save.Text") }
        Column {
            width: parent.width
            spacing: Theme.gap
            PushButton {
                element: root.buyButton
                kind: "buy"
                icon: "icons/hard"
                text: root.streakSavePrice
                width: 200
                anchors.horizontalCenter: parent.horizontalCenter
            }
        }
    }
    UiObject {
        element: root.warningFrame
        anchors.fill: parent
        PopupFrame {
            Sentence { text: Texts.find("UI.DayStreak.Save.Warning") }
            PushButton {
                element: root.warningCancelButton
                text: Texts.find("UI.DayStreak.Save.Cancel")
                width: parent.width
            }
            PushButton {
                element: root.warningAcceptButton
                kind: "off"
                size: Theme.body
                text: Texts.find("UI.DayStreak.Save.Accept")
                width: parent.width
            }
        }
    }
}
