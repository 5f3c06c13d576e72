import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property LongListElement hardLeaderboardCollection
    required property ScrollElement scroll
    required property ObjectElement hardLeaderboardRewardInfoCollection
    required property ButtonElement lastTournamentButton
    required property ObjectElement myLeaderboardPlace
    required property TextElement timeLeft
    required property TextElement refreshTimeText
    anchors.fill: parent

    Item {
        id: head
        x: Theme.margin
        width: parent.width - 2 * x
        height: 48
        Row {
            spacing: 4
            anchors.verticalCenter: parent.verticalCenter
            Picture { name: "icons/clock"; width: 22; height: 22; anchors.verticalCenter: parent.verticalCenter }
            Label { element: root.timeLeft; anchors.verticalCenter: parent.verticalCenter }
        }
        PushButton {
            element: root.lastTournamentButton
            kind: "calm"
            text: Texts.find("UI.Tournament.Last")
            size: Theme.small
            height: 46
            x: parent.width - width
        }
    }
    Label {
        id: note
        text: Texts.find("UI.Tournament.HardNote")
        x: Theme.margin
        y: head.y + head.height
        width: parent.width - 2 * x
        size: Theme.small
        ink: Theme.textSoft
        wrap: true
    }
    UiScroll {
        id: prizes
        element: root.scroll
        x: Theme.gap
        y: note.y + note.height + 4
        width: parent.width - 2 * x
        height: 112
        contentWidth: rewards.width
        contentHeight: height
        UiObject {
            element: root.hardLeaderboardRewardInfoCollection
            content: rewards
            Row { id: rewards; spacing: 4 }
        }
    }
    UiLongList {
        element: root.hardLeaderboardCollection
        x: Theme.gap
        y: prizes.y + prizes.height + 6
        width: parent.width - 2 * x
        height: mine.y - y - 4
        spacing: 4
    }
    UiObject {
        id: mine
        element: root.myLeaderboardPlace
        x: Theme.gap
        y: refresh.y - (visible ? 48 : 0)
        width: parent.width - 2 * x
        height: 44
    }
    Label {
        id: refresh
        element: root.refreshTimeText
        x: Theme.margin
        y: parent.height - height
        width: parent.width - 2 * x
        size: Theme.small
        ink: Theme.textSoft
        horizontalAlignment: Text.AlignHCenter
    }
}
