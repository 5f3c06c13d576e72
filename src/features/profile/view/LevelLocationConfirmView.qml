import QtQuick
import Ui
import Style

// The island that the player leaves. It flies off to the boss when the button is pressed.
ScreenItem {
    id: root
    required property ButtonElement nextButton
    required property ImageElement currentLevel
    required property AnimationElement animator
    readonly property real leaving: animator.state === "LevelLocationConfirmEnd" ? animator.progress : 0

    PopupFrame {
        title: Texts.find("Ui.LevelLocationConfirm.Title")
        kind: "special"

        Item {
            width: parent.width
            height: 170
            Picture {
                name: "effects/glow"
                anchors.centerIn: parent
                width: 260
                height: 260
            }
            UiImage {
                element: root.currentLevel
                anchors.horizontalCenter: parent.horizontalCenter
                width: 190
                height: width * 460 / 512
                scale: 1 + root.leaving * root.leaving * 0.6
                opacity: 1 - root.leaving * root.leaving
                transform: Translate { y: -60 * root.leaving * root.leaving }
                SequentialAnimation on y {
                    running: root.visible
                    loops: Animation.Infinite
                    NumberAnimation { from: 0; to: 8; duration: 1400; easing.type: Easing.InOutSine }
                    NumberAnimation { from: 8; to: 0; duration: 1400; easing.type: Easing.InOutSine }
                }
            }
        }
        Sentence { text: Texts.find("Ui.LevelLocationConfirm.Message") }
        PushButton {
            element: root.nextButton
            kind: "danger"
            text: Texts.find("Ui.LevelLocationConfirm.Next")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
