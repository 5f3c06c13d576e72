import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ToggleElement questsToggle
    required property ToggleElement achieveToggle
    required property TextElement questNotification
    required property TextElement achieveNotification
    required property ObjectElement tabs
    ground: Theme.background

    TabBar {
        id: headers
        x: Theme.gap
        y: Theme.safeTop + 58
        width: parent.width - 2 * x
        Tab {
            element: root.questsToggle
            text: Texts.find("Ui.Quests.Daily")
            Badge { element: root.questNotification; text: root.questNotification.text; x: parent.width - width - 2 }
        }
        Tab {
            element: root.achieveToggle
            text: Texts.find("Ui.Quests.Achievements")
            Badge { element: root.achieveNotification; text: root.achieveNotification.text; x: parent.width - width - 2 }
        }
    }
    UiObject {
        element: root.tabs
        y: headers.y + headers.height + Theme.gap
        width: parent.width
        // The tab bar lies over the rest.
        height: parent.height - y - 62 - Theme.safeBottom
    }
}
