import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ButtonElement info
    required property ObjectElement nothing
    required property ScrollElement scroll
    required property ObjectElement seasons
    ground: Theme.background

    Item {
        id: header
        y: Theme.safeTop + 56
        width: parent.width
        height: Theme.touch + 4
        IconButton {
            element: root.info
            icon: "icons/info"
            width: 46
            height: 46
            x: Theme.margin / 2
        }
        Ribbon {
            text: Texts.find("Ui.Bingo.Inventory")
            kind: "special"
            width: Math.min(240, parent.width - 2 * Theme.touch - 32)
            anchors.centerIn: parent
        }
        IconButton {
            element: root.close
            icon: "icons/close"
            kind: "off"
            width: 46
            height: 46
            x: parent.width - width - Theme.margin / 2
        }
    }
    UiObject {
        element: root.nothing
        anchors.centerIn: parent
        width: parent.width - 4 * Theme.margin
        Sentence {
            text: Texts.find("Ui.Bingo.Inventory.Nothing")
            ink: Theme.textSoft
        }
    }
    UiScroll {
        element: root.scroll
        y: header.y + header.height + Theme.gap
        width: parent.width
        height: parent.height - y
        contentWidth: width
        contentHeight: column.height + Theme.safeBottom + Theme.margin
        UiObject {
            element: root.seasons
            content: column
            Column {
                id: column
                x: 12
                width: root.width - 2 * x
                spacing: Theme.margin
            }
        }
    }
}
