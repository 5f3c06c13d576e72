import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ImageElement cardIcon
    required property ImageElement skillIcon
    required property ObjectElement frame
    required property TextElement cardName
    required property TextElement cardRarity
    required property TextElement skillEffect
    required property TextElement skillDuration
    required property ButtonElement assignButton
    width: parent?.width ?? 256
    height: sheet.height

    Rectangle {
        id: sheet
        width: parent.width
        height: Math.max(face.height, texts.height) + 16
        radius: Theme.radiusSmall
        color: Theme.panelSoft

        Rectangle {
            id: face
            x: 8
            y: 8
            width: 72
            height: 72
            radius: Theme.radiusSmall
            color: Theme.panel
            border.color: root.frame.tinted ? root.frame.tint : Theme.panelBorder
            border.width: 3
            Icon {
                show: root.cardIcon
                anchors.centerIn: parent
                width: 62
                height: 62
            }
        }
        Column {
            id: texts
            x: 90
            y: 8
            width: parent.width - x - 8
            spacing: 2
            Label {
                element: root.cardName
                width: parent.width
                wrap: true
            }
            Label {
                element: root.cardRarity
                width: parent.width
                size: Theme.small
                ink: Theme.textAccent
            }
            Row {
                width: parent.width
                spacing: 4
                Icon {
                    id: skill
                    show: root.skillIcon
                    width: 20
                    height: 20
                }
                Label {
                    element: root.skillEffect
                    width: parent.width - skill.width - parent.spacing
                    size: Theme.small
                    ink: Theme.textGood
                    wrap: true
                }
            }
            Label {
                element: root.skillDuration
                width: parent.width
                size: Theme.small
                ink: Theme.textSoft
                wrap: true
            }
            PushButton {
                element: root.assignButton
                width: parent.width
                size: Theme.body
                text: Texts.find("Ui.SelectCoach.Assign")
            }
        }
    }
}
