import QtQuick
import Style
import Ui

// He comes from the left and hovers about.
SceneItem {
    id: root
    required property ButtonElement mewBonusButton
    anchors.fill: parent

    UiButton {
        id: visitor
        element: root.mewBonusButton
        width: 72
        height: 72
        x: root.shown ? (root.width - width) / 2 : -width
        y: Theme.safeTop + 112
        Behavior on x {
            NumberAnimation {
                duration: 1400
                easing.type: Easing.OutCubic
            }
        }
        Picture {
            name: "icons/visitor"
            width: parent.width
            height: parent.height
            SequentialAnimation on y {
                running: root.shown
                loops: Animation.Infinite
                NumberAnimation { from: 0; to: 9; duration: 900; easing.type: Easing.InOutSine }
                NumberAnimation { from: 9; to: 0; duration: 900; easing.type: Easing.InOutSine }
            }
        }
    }
}
