import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ScrollElement scroll
    required property ObjectElement historyProgressCollection
    required property ObjectElement historyFinishedCollection

    PopupFrame {
        id: frame
        title: Texts.find("Ui.Polls.All")
        kind: "calm"
        close: root.closeButton

        UiScroll {
            element: root.scroll
            width: parent.width
            height: Math.min(contentHeight, frame.room)
            contentWidth: width
            contentHeight: lists.height
            Column {
                id: lists
                width: parent.width
                spacing: Theme.gap
                UiObject {
                    element: root.historyProgressCollection
                    content: running
                    width: parent.width
                    Column { id: running; width: parent.width; spacing: Theme.gap }
                }
                UiObject {
                    element: root.historyFinishedCollection
                    content: finished
                    width: parent.width
                    Column { id: finished; width: parent.width; spacing: Theme.gap }
                }
            }
        }
    }
}
