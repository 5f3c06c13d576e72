import QtQuick
import Ui

// He comes from the left and hovers about, as large as there is room, but never too small for a finger. When his
// time is up, he flies on to the right.
ViewItem {
    id: root
    required property ButtonElement mewBonusButton
    required property AnimationElement flight
    property bool shown: false
    readonly property bool stays: shown && flight.state === "Stay"
    anchors.fill: parent
    visible: visitor.way < 2

    NumberAnimation {
        running: root.stays
        target: visitor
        property: "way"
        from: 0
        to: 1
        duration: 1400
        easing.type: Easing.OutCubic
    }
    NumberAnimation {
        running: !root.stays
        paused: running && root.mewBonusButton.pressed // he waits for the finger that has caught him
        target: visitor
        property: "way"
        to: 2
        duration: 900
        easing.type: Easing.InQuad
    }
    UiButton {
        id: visitor
        element: root.mewBonusButton
        width: height
        height: Math.max(44, Math.min(81, root.height))
        property real way: 2  // 0 left of the screen, 1 in the middle, 2 right of it
        readonly property real middle: (root.width - width) / 2
        x: way < 1 ? (middle + width) * way - width : middle + (root.Window.width - middle) * (way - 1)
        anchors.bottom: parent.bottom
        Picture {
            name: "icons/visitor"
            width: parent.width
            height: parent.height * 0.89
            property real sunk
            y: sunk * (parent.height - height)
            SequentialAnimation on sunk {
                running: root.visible
                loops: Animation.Infinite
                NumberAnimation { from: 0; to: 1; duration: 900; easing.type: Easing.InOutSine }
                NumberAnimation { from: 1; to: 0; duration: 900; easing.type: Easing.InOutSine }
            }
        }
    }
}
