import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement countIcon
    required property ImageElement rewardIcon
    required property TextElement rewardCount
    required property TextElement discountText
    required property ButtonElement button
    required property ImageElement priceIcon
    required property TextElement price
    required property ObjectElement shadow
    required property TextElement lockText
    implicitWidth: 124
    height: card.height

    Card {
        id: card
        width: parent.width
        picture: root.rewardIcon
        pictureHeight: 72
        over: [
            Badge {
                element: root.discountText
                text: root.discountText.text
                x: parent.width - width + 4
                y: -4
            },
            UiObject {
                element: root.shadow
                anchors.fill: parent
                Rectangle {
                    anchors.fill: parent
                    radius: Theme.radiusSmall
                    color: Theme.panelSoft
                    Column {
                        width: parent.width - 8
                        anchors.centerIn: parent
                        Picture {
                            name: "icons/lock"
                            width: 22
                            height: 22
                            anchors.horizontalCenter: parent.horizontalCenter
                        }
                        Label {
                            element: root.lockText
                            width: parent.width
                            wrap: true
                            lineHeight: 0.9
                            size: Theme.small
                            horizontalAlignment: Text.AlignHCenter
                        }
                    }
                }
            }
        ]

        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 4
            Icon {
                show: root.countIcon
                width: 22
                height: 22
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                element: root.rewardCount
                size: Theme.large
            }
        }
        PushButton {
            element: root.button
            kind: "buy"
            width: parent.width
            icon: root.priceIcon
            iconSize: 22
            text: root.price
            size: Theme.body
            wrap: false
        }
    }
}
