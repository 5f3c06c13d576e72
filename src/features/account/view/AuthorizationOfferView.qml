import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ButtonElement register
    required property ButtonElement quel
    required property ButtonElement voKex

    PopupFrame {
        title: Texts.find("Ui.AuthorizationOffer.Title")
        close: root.close

        Picture {
            name: "icons/cats"
            width: 88
            height: 88
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence { text: Texts.find("Ui.AuthorizationOffer.Why") }
        PushButton {
            element: root.register
            text: Texts.find("Ui.AuthorizationOffer.Register")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 240)
        }
        Column {
            width: parent.width
            Sentence {
                text: Texts.find("Ui.AuthorizationOffer.Links")
                size: Theme.small
                ink: Theme.textSoft
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.margin
                LinkButton { element: root.quel; text: "QUEL" }
                LinkButton { element: root.voKex; text: "VoKex" }
            }
        }
    }
}
