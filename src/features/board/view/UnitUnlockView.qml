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
    required property TextElement income
    required property ObjectElement nextUnit
    required property ImageElement nextUnitSprite
    required property SkeletonElement newUnitAnimation

    component Stat: Item {
        id: stat
        property string text
        property real value
        property var amount: ""
        width: parent.width
        height: 24
        Label {
            text: stat.text
            size: Theme.small
            width: parent.width * 0.42
            height: parent.height
        }
        ProgressBar {
            x: parent.width * 0.44
            width: parent.width * 0.56
            value: stat.value
            text: stat.amount
        }
    }

    PopupFrame {
        title: Texts.find("Ui.UnitUnlock.Title")
        kind: "special"
        spacing: Theme.gap

        Item {
            width: parent.width
            height: 178

            UiSkeleton {
                element: root.newUnitAnimation
                anchors.fill: parent
            }
            // The game moves the cats round this point.
            Item {
                anchors.centerIn: parent

                UiImage {
                    element: root.leftUnitImage
                    width: 110
                    height: 110
                }
                UiImage {
                    element: root.rightUnitImage
                    width: 110
                    height: 110
                }
                UiImage {
                    element: root.unitSprite
                    width: 160
                    height: 160
                }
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
            value: root.speed.fill
        }
        Stat {
            text: Texts.find("Ui.UnitUnlock.Earnings")
            value: root.earnings.fill
            amount: root.income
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
