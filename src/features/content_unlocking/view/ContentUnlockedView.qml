import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement icon
    required property TextElement unlockedText
    required property TextElement description
    required property ButtonElement close

    PopupFrame {
        title: Texts.find("Ui.ContentUnlocked.Title")
        Icon {
            show: root.icon
            anchors.horizontalCenter: parent.horizontalCenter
            width: 120
            height: 120
        }
        Sentence {
            element: root.unlockedText
            size: Theme.title
        }
        Sentence { element: root.description }
        PushButton {
            element: root.close
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
