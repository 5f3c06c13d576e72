import QtQuick
import Style
import Ui

// All of it can be pressed; what looks like its button tells the price.
ViewItem {
    id: root
    required property TextElement lootboxName
    required property TextElement lootboxDescription
    required property ObjectElement lootboxView
    required property ObjectElement lock
    required property TextElement amountNotification
    required property ButtonElement showInfoButton
    required property TextElement buyButtonText
    required property ImageElement nuvelImage
    readonly property var colors: Theme.buttonOf(showInfoButton.tint)
    implicitWidth: 140
    height: card.height

    UiButton {
        element: root.showInfoButton
        width: parent.width
        height: card.height

        Card {
            id: card
            width: parent.width
            pictureHeight: 88
            over: [
                UiObject {
                    element: root.lootboxView
                    anchors.fill: parent
                    anchors.margins: 2
                },
                UiObject {
                    element: root.lock
                    x: parent.width - width - 6
                    y: 8
                    Picture { name: "icons/lock"; width: 22; height: 22 }
                },
                Badge {
                    element: root.amountNotification
                    text: root.amountNotification.text
                }
            ]

            Sentence {
                element: root.lootboxName
                height: 42
                lineHeight: 0.9
            }
            Sentence {
                element: root.lootboxDescription
                height: 54
                size: Theme.small
                ink: Theme.textSoft
                lineHeight: 0.9
            }
            Plate {
                width: parent.width
                height: Theme.touch - 4
                colors: root.colors
                pressed: root.showInfoButton.pressed
                Row {
                    anchors.centerIn: parent
                    spacing: 4
                    Icon {
                        show: root.nuvelImage
                        width: 22
                        height: 22
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Label {
                        element: root.buyButtonText
                        ink: root.colors.text
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
            }
        }
    }
}
