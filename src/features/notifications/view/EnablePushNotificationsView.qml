import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement agreeButton
    required property ButtonElement cancelButton
    required property ButtonElement close
    required property ObjectElement showAgain
    required property ObjectElement showAgainToggle

    PopupFrame {
        title: Texts.find("Ui.PushPrompt.Title")
        close: root.close

        Picture {
            name: "icons/bell"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 84
            height: 84
        }
        Sentence { text: Texts.find("Ui.PushPrompt.Message") }
        PushButton {
            element: root.agreeButton
            text: Texts.find("Ui.PushPrompt.Agree")
            anchors.horizontalCenter: parent.horizontalCenter
        }
        PushButton {
            element: root.cancelButton
            text: Texts.find("Ui.PushPrompt.Cancel")
            kind: "calm"
            anchors.horizontalCenter: parent.horizontalCenter
        }
        UiObject {
            element: root.showAgain
            width: parent.width
            height: Theme.touch
            Label {
                text: Texts.find("Ui.PushPrompt.Never")
                size: Theme.small
                ink: Theme.textSoft
                width: parent.width - toggle.width - Theme.gap
                height: parent.height
                wrap: true
            }
            UiObject {
                id: toggle
                element: root.showAgainToggle
                anchors.right: parent.right
            }
        }
    }
}
