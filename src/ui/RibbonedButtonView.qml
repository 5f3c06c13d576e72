import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement mainButton
    required property TextElement mainButtonText
    required property TextElement ribbonText
    required property ImageElement ribbonIcon
    required property ObjectElement mainButtonLockState
    required property ObjectElement ribbonLockState
    width: 156
    height: button.y + button.height

    PushButton {
        id: button
        element: root.mainButton
        kind: root.ribbonIcon.picture === "icons/hard" ? "buy" : "main"
        text: root.mainButtonText
        y: ribbon.height - 6
        width: parent.width
    }
    UiObject {
        element: root.mainButtonLockState
        x: parent.width - 22
        y: button.y + button.height - 24
        Icon {
            show: "icons/lock"
            width: 24
            height: 24
        }
    }
    Icon {
        id: ribbon
        show: "ribbons/special"
        width: parent.width
        height: width * 0.24
        Row {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -parent.height * 0.06
            spacing: 4
            UiObject {
                element: root.ribbonLockState
                anchors.verticalCenter: parent.verticalCenter
                Icon {
                    show: "icons/lock"
                    width: 18
                    height: 18
                }
            }
            Icon {
                id: price
                show: root.ribbonIcon
                width: root.ribbonIcon.picture === "" ? 0 : 20
                height: 20
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                element: root.ribbonText
                width: Math.min(implicitWidth, ribbon.width * 0.5)
                ink: Theme.buttons.special.text
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
