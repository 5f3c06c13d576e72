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
                    id: ground
                    readonly property bool hasRoom: why.lineCount < 3  // for more than the lock
                    anchors.fill: parent
                    radius: Theme.radiusSmall
                    color: Theme.panelSoft
                    Picture {
                        visible: ground.hasRoom
                        name: root.rewardIcon.picture
                        opacity: 0.5
                        y: 2
                        width: parent.width
                        height: why.y
                    }
                    Picture {
                        name: "icons/lock"
                        x: ground.hasRoom ? parent.width - width - 6 : (parent.width - width) / 2
                        y: ground.hasRoom ? 8 : why.y - height
                        width: 22
                        height: 22
                    }
                    Label {
                        id: why
                        element: root.lockText
                        x: 4
                        y: parent.height - height - 4
                        width: parent.width - 8
                        wrap: true
                        lineHeight: 0.9
                        size: Theme.small
                        horizontalAlignment: Text.AlignHCenter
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
