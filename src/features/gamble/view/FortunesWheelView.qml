import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ButtonElement spinByAds
    required property ButtonElement spinByHard
    required property ButtonElement chancesInfoButton
    required property ButtonElement switchSpinButtonLeft
    required property ButtonElement switchSpinButtonRight
    required property ObjectElement simpleSpinActive
    required property ObjectElement freeButtonContainer
    required property TextElement spinHardPrice
    required property TextElement currentSpin
    required property TextElement freeSpins
    required property TextElement timeLeft
    required property ObjectElement timerRibbon
    required property ObjectElement swipe
    required property ObjectElement simpleRing
    required property ObjectElement goldRing
    ground: Theme.background

    // From 0, the simple ring, to 1, the golden one.
    property real gold: simple.visible ? 0 : 1
    Behavior on gold {
        enabled: root.opacity === 1 // not when the window comes: its ring is in place already
        NumberAnimation {
            duration: 380
            easing.type: Easing.OutBack
            easing.overshoot: 0.8
        }
    }

    component Ring: Item {
        id: ring
        required property ObjectElement element
        required property string disc
        required property real room
        height: width
        y: width * 0.06
        visible: x > -width && x < room

        WheelRingPlace {
            disc: ring.disc
            element: ring.element
            anchors.fill: parent
        }
    }

    Picture {
        name: "effects/rays"
        anchors.centerIn: stage
        width: Math.max(root.width, root.height) * 1.1
        height: width
        opacity: 0.6
    }
    Item {
        id: header
        y: Theme.safeTop + 62
        width: parent.width
        height: 54

        Ribbon {
            text: Texts.find("Ui.Content.Spin")
            kind: "special"
            width: Math.min(250, parent.width - 120)
            anchors.centerIn: parent
        }
        IconButton {
            element: root.chancesInfoButton
            icon: "icons/info"
            x: Theme.gap
        }
        IconButton {
            element: root.close
            icon: "icons/close"
            kind: "off"
            x: parent.width - width - Theme.gap
        }
    }
    Item {
        id: stage
        readonly property real room: buttons.y - header.y - header.height - turns.height
        readonly property real size: Math.min(root.width - 20, 420, (room - 2 * Theme.gap) / 1.06)
        width: parent.width
        height: size * 1.06
        y: header.y + header.height + (room - height) / 2

        UiObject {
            id: simple
            element: root.simpleSpinActive
            width: 1
            height: 1
        }
        Ring {
            element: root.simpleRing
            disc: "wheel/simple"
            room: root.width
            width: stage.size
            x: (parent.width - width) / 2 - root.gold * root.width
        }
        Ring {
            element: root.goldRing
            disc: "wheel/gold"
            room: root.width
            width: stage.size
            x: (parent.width - width) / 2 + (1 - root.gold) * root.width
        }
        UiObject {
            element: root.swipe
            anchors.fill: parent
        }
    }
    Item {
        id: turns
        width: 230
        height: Theme.touch
        anchors.horizontalCenter: parent.horizontalCenter
        y: stage.y + stage.height + Theme.gap

        IconButton {
            element: root.switchSpinButtonLeft
            icon: "icons/back"
            width: Theme.touch
            height: Theme.touch
        }
        Label {
            element: root.currentSpin
            anchors.centerIn: parent
            size: Theme.large
        }
        IconButton {
            element: root.switchSpinButtonRight
            icon: "icons/back"
            mirror: true
            width: Theme.touch
            height: Theme.touch
            x: parent.width - width
        }
    }
    Row {
        id: buttons
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - Theme.safeBottom - Theme.margin
        spacing: Theme.gap

        UiObject {
            element: root.freeButtonContainer
            width: 150
            height: 54

            PushButton {
                element: root.spinByAds
                text: Texts.find("Ui.Button.Free")
                width: parent.width
                height: parent.height

                Badge {
                    element: root.freeSpins
                    text: root.freeSpins.text
                }
            }
            UiObject {
                element: root.timerRibbon
                anchors.fill: parent

                Rectangle {
                    anchors.fill: parent
                    radius: Theme.radiusSmall
                    color: Theme.panel
                    border.color: Theme.panelBorder
                    border.width: 2
                }
                Column {
                    anchors.centerIn: parent
                    Label {
                        text: Texts.find("Ui.LuckySpin.FreeIn")
                        size: Theme.small
                        ink: Theme.textSoft
                        width: 140
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Label {
                        element: root.timeLeft
                        width: 140
                        horizontalAlignment: Text.AlignHCenter
                    }
                }
            }
        }
        PushButton {
            element: root.spinByHard
            kind: "buy"
            text: root.spinHardPrice
            icon: "icons/hard"
            width: 150
            height: 54
        }
    }
}
