import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement openPrivacyPolicy
    required property ButtonElement acceptPrivacyPolicy

    PopupFrame {
        title: Texts.find("Ui.PrivacyPolicy.Title")

        Sentence { text: Texts.find("Ui.PrivacyPolicy.Message") }
        PushButton {
            element: root.openPrivacyPolicy
            kind: "calm"
            text: Texts.find("Ui.PrivacyPolicy.Open")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 260)
        }
        PushButton {
            element: root.acceptPrivacyPolicy
            text: Texts.find("Ui.PrivacyPolicy.Accept")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 260)
        }
    }
}
