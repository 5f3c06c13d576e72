import QtQuick
import Ui

// He comes from the left and hovers about, as large as there is room, but never too small for a finger.
SceneItem {
    id: root
    required property ButtonElement mewBonusButton
    anchors.fill: parent

    UiButton {
        id: visitor
        element: root.mewBonusButton
        width: height
        height: Math.max(44, Math.min(81, root.height))
        x: root.shown ? (root.width - width) / 2 : -width
        anchors.bottom: parent.bottom
        Behavior on x {
            NumberAnimation {
                duration: 1400
                easing.type: Easing.OutCubic
            }
        }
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
