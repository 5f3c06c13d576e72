import QtQuick
import Style
import Ui

// The bar fills up, the new level pops out of its rays, and what it brings follows row by row. None of this keeps
// the player from closing the window at once.
ScreenItem {
    id: root
    required property ButtonElement close
    required property TextElement oldLevel
    required property TextElement newLevel
    required property ObjectElement collectorView
    readonly property int fillTime: 450

    ParallelAnimation {
        running: root.shown
        NumberAnimation {
            target: bar
            property: "value"
            from: 0
            to: 1
            duration: root.fillTime
            easing.type: Easing.InOutQuad
        }
        SequentialAnimation {
            PropertyAction {
                target: medal
                property: "scale"
                value: 0
            }
            PauseAnimation { duration: root.fillTime - 100 }
            NumberAnimation {
                target: medal
                property: "scale"
                to: 1
                duration: 400
                easing.type: Easing.OutBack
                easing.overshoot: 2.5
            }
        }
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Column {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.safeTop + (root.height - Theme.safeTop - Theme.safeBottom - height) / 2
        width: Math.min(root.width - 2 * Theme.margin, 400)
        spacing: Theme.margin

        Item {
            id: medal
            width: parent.width
            height: 132
            Picture {
                name: "effects/rays"
                anchors.centerIn: parent
                width: 380
                height: 380
                NumberAnimation on rotation {
                    running: root.visible
                    loops: Animation.Infinite
                    from: 0
                    to: 360
                    duration: 40000
                }
            }
            Picture {
                name: "icons/star"
                anchors.centerIn: parent
                width: 148
                height: 148
            }
            Label {
                element: root.newLevel
                anchors.centerIn: parent
                anchors.verticalCenterOffset: 4
                width: Math.min(implicitWidth, 70)
                size: 46
                font.weight: Font.Black
                ink: Theme.buttons.main.text
            }
        }
        Panel {
            width: parent.width
            height: content.y + content.height + Theme.margin
            Column {
                id: content
                x: Theme.margin
                y: ribbon.height / 2 + Theme.gap
                width: parent.width - 2 * x
                spacing: Theme.gap
                Row {
                    width: parent.width
                    spacing: Theme.gap
                    Label {
                        id: from
                        element: root.oldLevel
                        size: Theme.large
                    }
                    ProgressBar {
                        id: bar
                        width: parent.width - from.width - to.width - 2 * parent.spacing
                        anchors.verticalCenter: parent.verticalCenter
                    }
                    Label {
                        id: to
                        text: root.newLevel.text
                        size: Theme.large
                    }
                }
                UiObject {
                    element: root.collectorView
                    content: rewards
                    width: parent.width
                    Column {
                        id: rewards
                        width: parent.width
                        spacing: Theme.gap
                        add: Transition {
                            id: coming
                            SequentialAnimation {
                                PropertyAction {
                                    property: "scale"
                                    value: 0
                                }
                                PauseAnimation { duration: root.fillTime + 180 * coming.ViewTransition.index }
                                NumberAnimation {
                                    property: "scale"
                                    to: 1
                                    duration: 260
                                    easing.type: Easing.OutBack
                                }
                            }
                        }
                    }
                }
            }
            Ribbon {
                id: ribbon
                text: Texts.find("Ui.LevelUp.Title")
                anchors.horizontalCenter: parent.horizontalCenter
                y: -height / 2
            }
        }
        PushButton {
            element: root.close
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
    Confetti {}
}
