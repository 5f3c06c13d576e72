import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property LongListElement leaderboardCollection
    required property TextElement cupPlace
    required property ObjectElement myLeaderboardPlace
    required property TextElement refreshTimeText
    anchors.fill: parent

    Row {
        id: head
        x: Theme.margin
        width: parent.width - 2 * x
        height: 56
        spacing: Theme.gap
        Picture { id: cup; name: "icons/tournament"; width: 52; height: 52 }
        Column {
            width: parent.width - cup.width - parent.spacing
            anchors.verticalCenter: parent.verticalCenter
            Row {
                spacing: 6
                Label { text: Texts.find("UI.Tournament.YourPlace"); anchors.baseline: place.baseline }
                Label { id: place; element: root.cupPlace; size: Theme.title; ink: Theme.textAccent }
            }
            Label {
                text: Texts.find("UI.Tournament.SoftNote")
                width: parent.width
                size: Theme.small
                ink: Theme.textSoft
            }
        }
    }
    UiLongList {
        element: root.leaderboardCollection
        x: Theme.gap
        y: head.y + head.height + 4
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
