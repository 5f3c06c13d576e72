import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ButtonElement repeatButton
    required property SkeletonElement defeatAnimation

    PopupFrame {
        title: Texts.find("Ui.BossDefeat.Title")
        kind: "danger"

        UiSkeleton {
            element: root.defeatAnimation
            width: parent.width
            height: width * 280 / 380
        }
        Sentence { text: Texts.find("Ui.BossDefeat.Message") }
        PushButton {
            element: root.repeatButton
            text: Texts.find("Ui.BossDefeat.Repeat")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
