import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property TextElement pollText
    required property TextElement timeText
    required property ObjectElement pollItems
    required property ButtonElement voteButton
    required property ButtonElement backButton
    required property ButtonElement historyButton

    PopupFrame {
        title: Texts.find("Ui.Polls.Title")
        kind: "calm"
        close: root.closeButton
        spacing: Theme.gap

        Sentence {
            element: root.pollText
            size: Theme.large
        }
        Label {
            element: root.timeText
            width: parent.width
            size: Theme.small
            ink: Theme.textSoft
            horizontalAlignment: Text.AlignHCenter
        }
        UiObject {
            element: root.pollItems
            content: answers
            width: parent.width
            height: 150
            Row { id: answers; width: parent.width; height: parent.height; spacing: Theme.gap }
        }
        PushButton {
            element: root.voteButton
            text: Texts.find("Ui.Polls.Vote")
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.margin
            LinkButton { element: root.backButton; text: Texts.find("Ui.Polls.LookAgain") }
            LinkButton { element: root.historyButton; text: Texts.find("Ui.Polls.All") }
        }
    }
}
