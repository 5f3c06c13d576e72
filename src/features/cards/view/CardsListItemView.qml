import QtQuick
import Ui
import Style

// A card in the collection, in the colours of its rarity. Those stay in a dark theme, and its texts with them.
ViewItem {
    id: root
    required property ButtonElement cardButton
    required property ImageElement cardBackground
    required property ImageElement cardPanel
    required property ImageElement cardImage
    required property ImageElement bonusImage
    required property ObjectElement cardInfoContainer
    required property TextElement levelText
    required property TextElement experienceText
    required property ImageElement experience
    required property ObjectElement upgradableGlow
    required property ObjectElement focusCard
    required property ObjectElement cardLocked
    required property TextElement openCardText
    required property TextElement notification
    readonly property real room: parent?.width ?? 300
    readonly property int columns: Math.max(3, Math.floor(room / 130))
    readonly property color ink: Theme.buttonOf(cardBackground.tint).text
    width: Math.floor((room - (columns - 1) * Theme.gap) / columns)
    height: picture.height + 68

    UiButton {
        element: root.cardButton
        anchors.fill: parent
        implicitWidth: 0
        implicitHeight: 0
        

        Rectangle {
            y: 3
            width: parent.width
            height: parent.height
            radius: Theme.radiusSmall
            color: Theme.shadow
        }
        Rectangle {
            anchors.fill: parent
            radius: Theme.radiusSmall
            color: root.cardPanel.tint
            border.color: Qt.darker(root.cardBackground.tint, 1.25)
            border.width: 2
        }
        Rectangle {
            id: picture
            x: 4
            y: 4
            width: parent.width - 8
            height: Math.min(width, 104)
            radius: Theme.radiusSmall - 4
            color: root.cardBackground.tint
            Icon {
                show: root.cardImage
                anchors.centerIn: parent
                width: parent.height - 8
                height: width
            }
            Rectangle {
                x: 3
                y: 3
                width: 26
                height: 26
                radius: 13
                color: root.cardPanel.tint
                Icon {
                    show: root.bonusImage
                    anchors.centerIn: parent
                    width: 20
                    height: 20
                }
            }
            UiObject {
                element: root.cardLocked
                anchors.fill: parent
                Rectangle {
                    anchors.fill: parent
                    radius: Theme.radiusSmall - 4
                    color: root.cardBackground.tint
                    opacity: 0.45
                }
                Picture {
                    name: "icons/lock"
                    width: 30
                    height: 30
                    x: parent.width - width - 2
                    y: parent.height - height - 2
                }
            }
        }
        UiObject {
            element: root.cardInfoContainer
            x: 6
            y: picture.height + 8
            width: parent.width - 12
            Label {
                element: root.levelText
                width: parent.width
                size: Theme.small
                ink: root.ink
                horizontalAlignment: Text.AlignHCenter
            }
            ProgressBar {
                y: 20
                width: parent.width
                height: 12
                value: root.experience.fill
                fill: root.experience.tint
            }
            Label {
                element: root.experienceText
                y: 34
                width: parent.width
                size: Theme.small
                ink: root.ink
                horizontalAlignment: Text.AlignHCenter
            }
        }
        Label {
            element: root.openCardText
            x: 6
            y: picture.height + 8
            width: parent.width - 12
            height: 52
            wrap: true
            size: Theme.small
            ink: root.ink
            horizontalAlignment: Text.AlignHCenter
        }
        UiObject {
            element: root.focusCard
            anchors.fill: parent
            Rectangle {
                anchors.fill: parent
                anchors.margins: -2
                radius: Theme.radiusSmall + 2
                color: "transparent"
                border.color: Theme.buttons.main.edge
                border.width: 4
            }
            Picture {
                name: "icons/check"
                width: 26
                height: 26
                x: 6
                y: picture.height - height + 2
            }
        }
        UiObject {
            element: root.upgradableGlow
            anchors.fill: parent
            Rectangle {
                anchors.fill: parent
                anchors.margins: -2
                radius: Theme.radiusSmall + 2
                color: "transparent"
                border.color: Theme.buttons.buy.edge
                border.width: 4
            }
            Rectangle {
                x: parent.width - width - 6
                y: picture.height - height + 2
                width: 30
                height: 30
                radius: 15
                color: root.cardPanel.tint
                Picture {
                    name: "icons/up"
                    anchors.centerIn: parent
                    width: 24
                    height: 24
                }
            }
        }
        Badge {
            element: root.notification
            text: root.notification.text
        }
    }
}
