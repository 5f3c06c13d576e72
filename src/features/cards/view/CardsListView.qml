import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ButtonElement shop
    required property ScrollElement scroll
    required property ObjectElement coaches
    required property ObjectElement artifacts
    ground: Theme.background

    Item {
        id: header
        y: Theme.safeTop + 56
        width: parent.width
        height: Theme.touch + 4
        Ribbon {
            text: Texts.find("Ui.Arsenal.Title")
            width: Math.min(240, parent.width - 2 * Theme.touch - 32)
            anchors.centerIn: parent
        }
        IconButton {
            element: root.closeButton
            icon: "icons/close"
            kind: "off"
            width: 46
            height: 46
            x: parent.width - width - Theme.margin / 2
        }
    }
    UiScroll {
        element: root.scroll
        y: header.y + header.height + Theme.gap
        width: parent.width
        height: parent.height - y
        contentWidth: width
        contentHeight: column.height + Theme.safeBottom + (more.visible ? more.height + 2 * Theme.margin : Theme.margin)
        Column {
            id: column
            x: 12
            width: parent.width - 2 * x
            spacing: Theme.gap
            SectionHeader { text: Texts.find("Ui.Arsenal.Coaches") }
            UiObject {
                element: root.coaches
                content: coachGrid
                Flow {
                    id: coachGrid
                    width: column.width
                    spacing: Theme.gap
                }
            }
            SectionHeader { text: Texts.find("Ui.Arsenal.Artifacts") }
            UiObject {
                element: root.artifacts
                content: artifactGrid
                Flow {
                    id: artifactGrid
                    width: column.width
                    spacing: Theme.gap
                }
            }
        }
    }
    PushButton {
        id: more
        element: root.shop
        kind: "special"
        icon: "icons/capsule"
        text: Texts.find("Ui.Arsenal.Shop")
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.safeBottom + Theme.margin
    }
}
