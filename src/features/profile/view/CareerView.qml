import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ToggleElement profile
    required property ToggleElement stats
    required property ToggleElement settings
    required property ObjectElement tabs
    ground: Theme.background

    TabBar {
        id: headers
        x: Theme.gap
        y: Theme.safeTop + 58
        width: cross.x - 2 * x
        Tab { element: root.profile; text: Texts.find("Ui.Career.Profile") }
        Tab { element: root.stats; text: Texts.find("Ui.Career.Stats") }
        Tab { element: root.settings; text: Texts.find("Ui.Career.Settings") }
    }
    IconButton {
        id: cross
        element: root.close
        icon: "icons/close"
        kind: "off"
        x: parent.width - width - Theme.gap
        anchors.verticalCenter: headers.verticalCenter
    }
    UiObject {
        element: root.tabs
        y: headers.y + headers.height + Theme.gap
        width: parent.width
        height: parent.height - y
    }
}
