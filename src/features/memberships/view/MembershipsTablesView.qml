import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ScrollElement scroll
    required property ObjectElement memberships

    PopupFrame {
        id: frame
        title: Texts.find("Ui.Shop.Memberships")
        kind: "special"
        close: root.closeButton

        UiScroll {
            element: root.scroll
            width: parent.width
            height: Math.min(contentHeight, frame.room)
            contentWidth: width
            contentHeight: rows.height
            UiObject {
                element: root.memberships
                content: rows
                width: parent.width
                height: rows.height
                Column { id: rows; width: parent.width; spacing: Theme.gap }
            }
        }
    }
}
