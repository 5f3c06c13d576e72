import QtQuick
import Ui
import Style

// Two equal cats run into each other, and the new one comes out.
ScreenItem {
    id: root
    required property ButtonElement close
    required property TextElement unitName
    required property TextElement unitLevelText
    required property ImageElement unitSprite
    required property ImageElement leftUnitImage
    required property ImageElement rightUnitImage
    required property ImageElement speed
    required property ImageElement earnings
    required property ObjectElement nextUnit
    required property ImageElement nextUnitSprite
    required property AnimationElement reveal

    // How far each part has come, 0 to 1: the first half second belongs to the old cats.
    readonly property real meeting: Math.min(1, reveal.progress / 0.3)
    readonly property real coming: Math.max(0, (reveal.progress - 0.3) / 0.7)

    component Stat: Item {
        property string text
        property ImageElement stat
        width: parent.width
        height: 24
        Label {
            text: parent.text
            size: Theme.small
            width: parent.width * 0.42
            height: parent.height
        }
        ProgressBar {
            x: parent.width * 0.44
            width: parent.width * 0.56
            value: parent.stat.fill
        }
    }

    PopupFrame {
        title: Texts.find("Ui.UnitUnlock.Title")
        kind: "special"
        spacing: Theme.gap

        Item {
            id: stage
            width: parent.width
            height: 178

            Picture {
                name: "effects/rays"
                anchors.centerIn: parent
                width: 240
                height: 240
                rotation: 60 * root.coming
                opacity: Math.min(1, root.coming * 4)
            }
            UiImage {
                element: root.leftUnitImage
                visible: root.meeting < 1
                width: 110
                height: 110
                x: stage.width / 2 - width / 2 - 90 * (1 - root.meeting * root.meeting)
                y: 40
                rotation: 20 * (1 - root.meeting)
            }
            UiImage {
                element: root.rightUnitImage
                visible: root.meeting < 1
                width: 110
                height: 110
                x: stage.width / 2 - width / 2 + 90 * (1 - root.meeting * root.meeting)
                y: 40
                rotation: -20 * (1 - root.meeting)
            }
            Burst {
                pictures: ["effects/confetti-1", "effects/confetti-2", "effects/confetti-3", "effects/confetti-4", "effects/confetti-5"]
                count: 15
                reach: 150
                size: 20
                anchors.centerIn: parent
                progress: 1 - Math.pow(1 - root.coming, 3)
            }
            UiImage {
                element: root.unitSprite
                anchors.centerIn: parent
                width: 160
                height: 160
                visible: root.coming > 0
                scale: 1 - Math.exp(-7 * root.coming) * Math.cos(12 * root.coming)
            }
        }
        Label {
            element: root.unitName
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(implicitWidth, parent.width)
            size: Theme.title
        }
        Label {
            element: root.unitLevelText
            anchors.horizontalCenter: parent.horizontalCenter
            ink: Theme.textAccent
        }
        Stat {
            text: Texts.find("Ui.UnitUnlock.Speed")
            stat: root.speed
        }
        Stat {
            text: Texts.find("Ui.UnitUnlock.Earnings")
            stat: root.earnings
        }
        UiObject {
            element: root.nextUnit
            anchors.horizontalCenter: parent.horizontalCenter
            Row {
                spacing: Theme.gap
                Label {
                    text: Texts.find("Ui.UnitUnlock.Next")
                    ink: Theme.textSoft
                    anchors.verticalCenter: parent.verticalCenter
                }
                UiImage {
                    element: root.nextUnitSprite
                    width: 56
                    height: 56
                }
            }
        }
        PushButton {
            element: root.close
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
