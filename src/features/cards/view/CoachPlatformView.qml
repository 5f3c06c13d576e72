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
        kind: !time.visible ? "calm" : root.coachIcon.tinted ? "off" : "buy"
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
    Caption {
        id: time
        text: root.timer.text
        y: -12
        Component.onCompleted: root.timer.item = time
    }
}
