import QtQuick
import Style
import Ui

// Four or more stand side by side.
ViewItem {
    id: root
    required property ButtonElement itemButton
    required property ImageElement panelBackgroundImage
    required property ImageElement nftPatternIconImage
    required property ImageElement nftIconImage
    required property ObjectElement closedImage
    required property ObjectElement lockImage
    required property ObjectElement amountContainer
    required property ImageElement amountImage
    required property TextElement amountText
    required property TextElement neededText
    required property ObjectElement notificationFrame
    required property TextElement notification
    readonly property real room: parent?.width ?? 300
    readonly property int columns: Math.max(4, Math.floor(room / 96))
    width: Math.floor((room - (columns - 1) * 4) / columns)
    height: width

    UiButton {
        element: root.itemButton
        anchors.fill: parent
        implicitWidth: 0
        implicitHeight: 0

        Rectangle {
            anchors.fill: parent
            radius: Theme.radiusSmall - 2
            color: Qt.darker(root.panelBackgroundImage.tint, 1.3)
        }
        Rectangle {
            width: parent.width
            height: parent.height - 3
            radius: Theme.radiusSmall - 2
            border.color: Qt.darker(root.panelBackgroundImage.tint, 1.15)
            border.width: 2
            gradient: Gradient {
                GradientStop { position: 0; color: Qt.lighter(root.panelBackgroundImage.tint, 1.18) }
                GradientStop { position: 1; color: root.panelBackgroundImage.tint }
            }
        }
        UiObject {
            element: root.closedImage
            anchors.fill: parent
            Rectangle {
                width: parent.width
                height: parent.height - 3
                radius: Theme.radiusSmall - 2
                color: Theme.panelSoft
                opacity: 0.72
            }
        }
        Icon {
            show: root.nftPatternIconImage
            tint: "#6B5468"
            opacity: 0.4
            anchors.centerIn: parent
            width: parent.width - 10
            height: width
        }
        Icon {
            show: root.nftIconImage
            anchors.centerIn: parent
            width: parent.width - 8
            height: width
        }
        UiObject {
            element: root.lockImage
            x: parent.width - width - 4
            y: parent.height - height - 7
            Picture {
                name: "icons/lock"
                width: 16
                height: 16
                opacity: 0.8
            }
        }
        UiObject {
            element: root.amountContainer
            x: parent.width - width - 3
            y: parent.height - height - 6
            Rectangle {
                width: amount.width + 8
                height: 18
                radius: 9
                color: root.amountImage.tint
                Label {
                    id: amount
                    element: root.amountText
                    size: Theme.small
                    anchors.centerIn: parent
                }
            }
        }
        UiObject {
            element: root.notificationFrame
            anchors.fill: parent
            Rectangle {
                width: parent.width
                height: parent.height - 3
                radius: Theme.radiusSmall - 2
                color: "transparent"
                border.color: Theme.buttons.main.face
                border.width: 3
            }
        }
        Rectangle {
            visible: needed.visible
            x: 3
            y: 3
            width: needed.width + 8
            height: 18
            radius: 9
            color: Theme.panel
        }
        Label {
            id: needed
            element: root.neededText
            size: Theme.small
            x: 7
            y: 12 - height / 2
        }
        Badge {
            element: root.notification
            text: root.notification.text
            height: 20
        }
    }
}
