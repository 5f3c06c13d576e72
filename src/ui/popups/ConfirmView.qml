import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement questionText
    required property ButtonElement yesButton
    required property ButtonElement noButton

    PopupFrame {
        Label {
            element: root.questionText
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
            wrap: true
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.margin
            PushButton {
                element: root.noButton
                kind: "calm"
                text: Texts.find("Ui.Button.No")
            }
            PushButton {
                element: root.yesButton
                text: Texts.find("Ui.Button.Yes")
            }
        }
    }
}
