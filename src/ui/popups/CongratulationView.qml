import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement rewardImage
    required property TextElement rewardText
    required property ButtonElement close

    PopupFrame {
        title: Texts.find("Ui.Congratulation.Title")
        Icon {
            show: root.rewardImage
            anchors.horizontalCenter: parent.horizontalCenter
            width: 120
            height: 120
        }
        Label {
            element: root.rewardText
            anchors.horizontalCenter: parent.horizontalCenter
            size: Theme.title
            horizontalAlignment: Text.AlignHCenter
        }
        PushButton {
            element: root.close
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
    Confetti {}
}
