import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement timerText
    required property TextElement tournamentTypeText
    required property ToggleElement groupToggle
    required property ToggleElement hardToggle
    required property ToggleElement softToggle
    required property ObjectElement tabs
    ground: Theme.background

    TabBar {
        id: headers
        x: Theme.gap
        y: Theme.safeTop + 58
        width: parent.width - 2 * x
        Tab { element: root.groupToggle; text: Texts.find("UI.Tournament.Tab.Group") }
        Tab { element: root.hardToggle; text: Texts.find("UI.Tournament.Tab.Hard") }
        Tab { element: root.softToggle; text: Texts.find("UI.Tournament.Tab.Soft") }
    }
    // The leaderboards have times of their own.
    Item {
        id: about
        x: Theme.margin
        y: headers.y + headers.height + 4
        width: parent.width - 2 * x
        height: visible ? 26 : 0
        visible: root.groupToggle.on
        Label {
            element: root.tournamentTypeText
            width: parent.width - time.width - clock.width - 12
            height: parent.height
            size: Theme.small
            ink: Theme.textSoft
        }
        Picture {
            id: clock
            name: "icons/clock"
            x: time.x - width - 4
            width: 22
            height: 22
            anchors.verticalCenter: parent.verticalCenter
        }
        Label {
            id: time
            element: root.timerText
            x: parent.width - width
            height: parent.height
            size: Theme.small
        }
    }
    UiObject {
        element: root.tabs
        y: about.y + about.height + 4
        width: parent.width
        // The tab bar lies over the rest.
        height: parent.height - y - 62 - Theme.safeBottom
    }
}
