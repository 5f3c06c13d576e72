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
        spacing: 4
        IconButton {
            element: root.leftButton
            Picture {
                name: "icons/arrow"
                mirror: true
                width: parent.width * 0.66
                height: width
                anchors.centerIn: parent
            }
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
        IconButton {
            element: root.rightButton
            icon: "icons/arrow"
        }
    }
}
