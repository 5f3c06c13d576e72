import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property LongListElement achievements
    required property ObjectElement allDone
    anchors.fill: parent

    UiLongList {
        element: root.achievements
        x: Theme.gap
        width: parent.width - 2 * x
        height: parent.height
        spacing: Theme.gap
    }
    AllDone {
        element: root.allDone
        text: Texts.find("Ui.Quests.AllAchieved")
        x: Theme.gap
        y: Theme.gap
        width: parent.width - 2 * x
    }
}
