import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ObjectElement eventsCollectionView
    ground: Theme.background

    Label {
        id: title
        text: Texts.find("Ui.Events.Title")
        x: Theme.margin
        y: Theme.safeTop + 62
        width: parent.width - 2 * x
        size: Theme.title
        horizontalAlignment: Text.AlignHCenter
    }
    UiObject {
        element: root.eventsCollectionView
        content: buttons
        x: Theme.margin
        y: title.y + title.height + Theme.margin
        width: parent.width - 2 * x
        Column { id: buttons; width: parent.width; spacing: Theme.margin }
    }
}
