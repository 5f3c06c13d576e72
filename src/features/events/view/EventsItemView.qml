import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement eventButton
    required property ObjectElement eventPanel
    required property ImageElement eventIcon
    required property ObjectElement eventButtonIconTint
    required property ObjectElement lockImage
    required property TextElement eventName
    required property TextElement stateText
    required property ObjectElement timer
    required property TextElement timerText
    width: parent?.width ?? 300
    height: 116

    UiButton {
        element: root.eventButton
        anchors.fill: parent
        Plate {
            anchors.fill: parent
            colors: Theme.buttonOf(root.eventPanel.tint)
            pressed: root.eventButton.pressed
            radius: Theme.radius

            Icon {
                id: picture
                show: root.eventIcon
                opacity: root.eventButtonIconTint.item?.visible ? 0.5 : 1
                x: 14
                width: 76
                height: 76
                anchors.verticalCenter: parent.verticalCenter
            }
            UiObject { element: root.eventButtonIconTint; anchors.fill: picture }
            UiObject {
                element: root.lockImage
                x: picture.x + picture.width - 26
                y: picture.y + picture.height - 28
                Picture { name: "icons/lock"; width: 32; height: 32 }
            }
            Column {
                x: picture.x + picture.width + 14
                width: parent.width - x - 12
                anchors.verticalCenter: parent.verticalCenter
                spacing: 2
                Label { element: root.eventName; width: parent.width; size: Theme.title }
                Label { element: root.stateText; width: parent.width; wrap: true; size: Theme.small }
                UiObject {
                    element: root.timer
                    // Its place is kept while there is no time yet.
                    Rectangle {
                        opacity: root.timerText.text === "" ? 0 : 1
                        width: time.width + 16
                        height: 24
                        radius: height / 2
                        color: "#66FFFFFF"
                        Row {
                            id: time
                            anchors.centerIn: parent
                            spacing: 4
                            Picture { name: "icons/clock"; width: 20; height: 20 }
                            Label { element: root.timerText; anchors.verticalCenter: parent.verticalCenter }
                        }
                    }
                }
            }
        }
    }
}
