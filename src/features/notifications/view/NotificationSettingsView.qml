import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ScrollElement scroll
    required property ObjectElement switches

    PopupFrame {
        id: popup
        title: Texts.find("Ui.Career.AllNotification")
        close: root.close

        UiScroll {
            element: root.scroll
            width: parent.width
            height: Math.min(list.height, popup.room)
            contentWidth: width
            contentHeight: list.height
            clip: true

            UiObject {
                id: list
                element: root.switches
                content: rows
                width: parent.width
                height: rows.height

                Column {
                    id: rows
                    width: parent.width
                    spacing: Theme.gap
                }
            }
        }
    }
}
