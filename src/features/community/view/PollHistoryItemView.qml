import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement showButton
    required property TextElement headerText
    required property TextElement dateText
    required property TextElement percentText
    required property ObjectElement timeIcon
    width: parent?.width ?? 280
    height: button.height

    UiButton {
        id: button
        element: root.showButton
        width: parent.width
        implicitHeight: Math.max(60, texts.height + 16)
        Rectangle {
            anchors.fill: parent
            radius: Theme.radiusSmall
            color: Theme.panelSoft
        }
        Column {
            id: texts
            x: 12
            width: arrow.x - x - Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            Label { element: root.headerText; width: parent.width; wrap: true }
            Label {
                element: root.percentText
                width: parent.width
                height: visible ? implicitHeight : 0
                wrap: true
                size: Theme.small
                ink: Theme.textGood
            }
            Row {
                spacing: 4
                UiObject {
                    id: clock
                    element: root.timeIcon
                    width: 18
                    height: 18
                    Picture { name: "icons/clock"; anchors.fill: parent }
                }
                Label { element: root.dateText; size: Theme.small; ink: Theme.textSoft }
            }
        }
        Plate {
            id: arrow
            x: parent.width - width - 6
            width: 38
            height: 38
            radius: 19
            anchors.verticalCenter: parent.verticalCenter
            colors: Theme.buttons[clock.visible ? "main" : "calm"]
            pressed: root.showButton.pressed
            Picture { name: "icons/arrow"; width: 24; height: 24; anchors.centerIn: parent }
        }
    }
}
