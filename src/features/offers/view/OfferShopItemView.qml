import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement offerName
    required property ImageElement image
    required property ImageElement frame
    required property ImageElement ribbon
    required property TextElement timer
    required property TextElement price
    required property TextElement oldPrice
    required property TextElement discount
    required property ButtonElement buyButton
    required property ObjectElement items
    implicitWidth: 296
    height: sheet.height

    Panel {
        id: sheet
        width: parent.width
        height: Math.max(picture.height, column.height) + 20
        border.color: root.frame.tint
        border.width: 3

        Column {
            id: picture
            x: 8
            width: 84
            anchors.verticalCenter: parent.verticalCenter
            Icon { show: root.image; width: parent.width; height: 72 }
            Label {
                visible: root.timer.text !== ""
                text: Texts.find("Ui.Offer.TimeLeft")
                size: Theme.small
                ink: Theme.textSoft
                anchors.horizontalCenter: parent.horizontalCenter
            }
            Label {
                element: root.timer
                size: Theme.small
                ink: Theme.textAccent
                anchors.horizontalCenter: parent.horizontalCenter
            }
        }
        Badge {
            element: root.discount
            text: root.discount.text
            x: 8
            y: 8
        }
        Column {
            id: column
            x: 94
            width: parent.width - x - 10
            spacing: 4
            anchors.verticalCenter: parent.verticalCenter
            UiImage {
                element: root.ribbon
                width: parent.width
                height: 42
                Label {
                    element: root.offerName
                    anchors.centerIn: parent
                    anchors.verticalCenterOffset: -3
                    width: Math.min(implicitWidth, 132)
                    ink: Theme.buttons.main.text
                }
            }
            UiObject {
                element: root.items
                content: list
                width: parent.width
                Column { id: list; width: parent.width; spacing: 3 }
            }
            Item {
                width: parent.width
                height: 44
                Label {
                    element: root.oldPrice
                    anchors.verticalCenter: parent.verticalCenter
                    size: Theme.small
                    font.strikeout: true
                    ink: Theme.textSoft
                }
                PushButton {
                    element: root.buyButton
                    kind: "buy"
                    text: root.price
                    size: Theme.body
                    width: 112
                    height: 44
                    x: parent.width - width
                    wrap: false
                }
            }
        }
    }
}
