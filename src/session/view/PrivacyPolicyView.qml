import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement openPrivacyPolicy
    required property ButtonElement acceptPrivacyPolicy

    PopupFrame {
        title: Texts.find("Ui.PrivacyPolicy.Title")

        Label {
            text: Texts.find("Ui.PrivacyPolicy.Message")
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrap: true
        }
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
