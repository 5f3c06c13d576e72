import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement leftButton
    required property ButtonElement rightButton
    required property ObjectElement elements
    required property TextElement snapIndexText
    width: row.width
    height: row.height

    Row {
        id: row
        spacing: 4
        opacity: dots.children.length > 1 ? 1 : 0
        IconButton {
            element: root.leftButton
            icon: "icons/arrow"
            mirror: true
        }
        UiObject {
            element: root.elements
            content: dots
            width: 44 * Math.min(3, dots.children.length)
            height: parent.height
            // So many dots would touch each other.
            Rectangle {
                visible: dots.children.length > 6
                y: (Theme.touch - height) / 2
                width: parent.width
                height: 14
                radius: height / 2
                color: Theme.progressTrack
            }
            Row {
                id: dots
                anchors.horizontalCenter: parent.horizontalCenter
                height: parent.height
            }
            Label {
                element: root.snapIndexText
                y: Theme.touch / 2 + 8
                width: parent.width
                size: Theme.small
                ink: Theme.textSoft
                horizontalAlignment: Text.AlignHCenter
            }
        }
        IconButton {
            element: root.rightButton
            icon: "icons/arrow"
        }
    }
}
