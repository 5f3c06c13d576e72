import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ToggleElement openButton
    required property ImageElement tabImage
    required property TextElement tabNameText
    required property ObjectElement lock
    required property TextElement notification
    implicitWidth: tab.implicitWidth

    Tab {
        id: tab
        element: root.openButton
        anchors.fill: parent
        icon: root.tabImage
        text: root.tabNameText
        UiObject {
            element: root.lock
            x: parent.width / 2 + 4
            y: 16
            Picture {
                name: "icons/lock"
                width: 20
                height: 20
            }
        }
        Badge {
            element: root.notification
            text: root.notification.text
            x: Math.min(parent.width / 2 + 6, parent.width - width)
            y: 0
        }
    }
}
