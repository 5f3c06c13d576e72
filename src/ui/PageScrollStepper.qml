import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement leftButton
    required property ButtonElement rightButton
    required property ObjectElement elements
    width: row.width
    height: row.height

    Row {
        id: row
        spacing: Theme.gap
        PushButton {
            element: root.leftButton
            kind: "calm"
            text: "‹"
            width: Theme.touch
        }
        UiObject {
            element: root.elements
            content: dots
            height: parent.height
            Row {
                id: dots
                height: parent.height
            }
        }
        PushButton {
            element: root.rightButton
            kind: "calm"
            text: "›"
            width: Theme.touch
        }
    }
}
