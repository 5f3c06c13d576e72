import QtQuick
import Ui
import Style

// The coach stands in the row of buttons; what sends him to work rises above him.
ViewItem {
    id: root
    required property ButtonElement clickCoachButton
    required property ImageElement coachIcon
    required property ButtonElement activationButton
    required property ImageElement skillCoachButtonImage
    required property TextElement timer
    width: 54
    height: 50

    IconButton {
        element: root.clickCoachButton
        // Free, at rest, at work. By `SetColor` it would ignore a finger that is on it when that changes.
        kind: !pill.visible ? "calm" : root.coachIcon.tinted ? "off" : "buy"
        hasLock: true
        icon: root.coachIcon
        width: 50
        height: 50
        anchors.horizontalCenter: parent.horizontalCenter
    }
    IconButton {
        id: whistle
        element: root.activationButton
        kind: "buy"
        icon: root.skillCoachButtonImage
        width: 48
        height: 48
        anchors.horizontalCenter: parent.horizontalCenter
        y: -46 - 4 * call
        property real call
        SequentialAnimation on call {
            running: whistle.visible
            loops: Animation.Infinite
            NumberAnimation { to: 1; duration: 600; easing.type: Easing.InOutQuad }
            NumberAnimation { to: 0; duration: 600; easing.type: Easing.InOutQuad }
        }
    }
    Rectangle {
        id: pill
        y: -12
        width: time.width + 12
        height: 20
        radius: 10
        color: Theme.panel
        border.color: Theme.panelBorder
        Component.onCompleted: root.timer.item = pill
        Label {
            id: time
            text: root.timer.text
            size: Theme.small
            anchors.centerIn: parent
        }
    }
}
