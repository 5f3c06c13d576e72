import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement ribbonColor
    required property TextElement statusName
    required property ImageElement statusIcon
    required property ObjectElement look
    required property ButtonElement button
    required property TextElement buttonText
    required property TextElement stateKey
    required property ObjectElement collectionView
    required property TextElement membershipInfoText
    required property ButtonElement close

    PopupFrame {
        close: root.close
        spacing: Theme.gap

        UiObject {
            element: root.look
            width: parent.width
            height: 96
            Icon {
                show: root.statusIcon
                anchors.horizontalCenter: parent.horizontalCenter
                width: 96
                height: 96
            }
        }
        MembershipName { ribbonColor: root.ribbonColor; statusName: root.statusName; height: 34 }
        Label {
            element: root.membershipInfoText
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            wrap: true
        }
        UiObject {
            element: root.collectionView
            content: rows
            width: parent.width
            height: rows.height
            Column { id: rows; width: parent.width; spacing: 6 }
        }
        MembershipButton {
            button: root.button
            buttonText: root.buttonText
            stateKey: root.stateKey
            width: Math.min(parent.width, 200)
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
