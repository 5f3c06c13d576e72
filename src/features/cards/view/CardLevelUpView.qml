import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ImageElement cardIcon
    required property TextElement cardName
    required property TextElement quoteText
    required property TextElement levelText
    required property TextElement experienceText
    required property ImageElement bonusIcon
    required property TextElement bonusDescriptionText
    required property TextElement bonusNumberText
    required property TextElement bonusNumberUpText
    required property ImageElement cardPanelImage
    readonly property real portrait: Math.min(170, height * 0.25)

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.safeTop + (root.height - Theme.safeTop - Theme.safeBottom - height) / 2
        width: Math.min(root.width - 2 * Theme.margin, 400)
        spacing: Theme.gap

        SpeechBubble {
            text: root.quoteText
            tail: 0.5
            z: 1  // over the rays
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Item {
            width: parent.width
            height: root.portrait
            Picture {
                name: "effects/rays"
                anchors.centerIn: parent
                width: root.portrait * 2.4
                height: width
            }
            Icon {
                id: face
                show: root.cardIcon
                anchors.centerIn: parent
                width: root.portrait
                height: width
            }
            SequentialAnimation {
                running: root.shown
                NumberAnimation {
                    target: face
                    property: "scale"
                    from: 0.4
                    to: 1
                    duration: 420
                    easing.type: Easing.OutBack
                    easing.overshoot: 2.5
                }
            }
        }
        Panel {
            width: parent.width
            height: content.y + content.height + Theme.margin
            border.color: Qt.darker(root.cardPanelImage.tint, 1.25)
            border.width: 3
            Column {
                id: content
                x: Theme.margin
                y: name.y + name.height + Theme.gap
                width: parent.width - 2 * x
                spacing: Theme.gap
                Item {
                    width: parent.width
                    height: 24
                    Label {
                        element: root.levelText
                        size: Theme.large
                        height: parent.height
                    }
                    Label {
                        element: root.experienceText
                        anchors.right: parent.right
                        height: parent.height
                        ink: Theme.textSoft
                    }
                }
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: Theme.gap
                    Icon {
                        show: root.bonusIcon
                        width: 40
                        height: 40
                    }
                    Label {
                        element: root.bonusNumberText
                        height: 40
                        size: Theme.title
                        ink: Theme.textSoft
                    }
                    Picture {
                        name: "icons/arrow"
                        width: 24
                        height: 24
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Label {
                        element: root.bonusNumberUpText
                        height: 40
                        size: Theme.huge
                        font.weight: Font.Black
                        ink: Theme.textGood
                    }
                }
                Sentence { element: root.bonusDescriptionText }
            }
            Plate {
                id: name
                anchors.horizontalCenter: parent.horizontalCenter
                y: -14
                width: parent.width - 36
                height: 48
                colors: Theme.buttonOf(root.cardPanelImage.tint)
                Label {
                    element: root.cardName
                    anchors.centerIn: parent
                    width: Math.min(implicitWidth, parent.width - 16)
                    size: Theme.large
                    ink: Theme.buttonOf(root.cardPanelImage.tint).text
                }
            }
        }
        PushButton {
            element: root.closeButton
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
