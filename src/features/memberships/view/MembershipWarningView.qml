import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement acceptButton

    PopupFrame {
        title: Texts.find("Ui.Membership.Warning.Title")

        Label {
            text: Texts.find("Ui.Membership.Warning")
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrap: true
        }
        PushButton {
            element: root.acceptButton
            text: Texts.find("Ui.Button.Ok")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
