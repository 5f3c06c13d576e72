import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement questionText
    required property ButtonElement yesButton
    required property ButtonElement noButton

    PopupFrame {
        Sentence {
            element: root.questionText
            size: Theme.large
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
