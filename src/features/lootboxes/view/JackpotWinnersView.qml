import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ObjectElement nobody
    required property ScrollElement scroll
    required property ObjectElement collection

    PopupFrame {
        id: frame
        title: Texts.find("Ui.Jackpot.Winners")
        close: root.closeButton

        UiObject {
            element: root.nobody
            width: parent.width
            height: visible ? 160 : 0
            Column {
                width: parent.width
                spacing: Theme.gap
                Picture {
                    name: "icons/crown"
                    width: 84
                    height: 84
                    anchors.horizontalCenter: parent.horizontalCenter
                }
                Sentence { text: Texts.find("Ui.Jackpot.NobodyYet") }
            }
        }
        UiScroll {
            element: root.scroll
            width: parent.width
            height: Math.min(contentHeight, frame.room)
            contentWidth: width
            contentHeight: rows.height
            UiObject {
                element: root.collection
                content: rows
                width: parent.width
                Column { id: rows; width: parent.width; spacing: 4 }
            }
        }
    }
}
