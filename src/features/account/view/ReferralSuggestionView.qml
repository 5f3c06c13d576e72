import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ButtonElement later
    required property ButtonElement invateFriend

    PopupFrame {
        title: Texts.find("Ui.Referrals.Title")
        kind: "special"
        close: root.close

        Picture {
            name: "icons/friends"
            width: 120
            height: 120
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence { text: Texts.find("Ui.Referrals.Note") }
        PushButton {
            element: root.invateFriend
            text: Texts.find("Ui.Referrals.Invite")
            anchors.horizontalCenter: parent.horizontalCenter
        }
        LinkButton {
            element: root.later
            text: Texts.find("Ui.Referrals.Later")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
