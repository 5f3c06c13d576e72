import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ImageElement rewardImage
    required property TextElement rewardCount
    required property TextElement rewardSignature
    required property ObjectElement freeButton
    required property ObjectElement adButton
    required property ObjectElement adOfferButton
    required property ObjectElement nuvelButton

    PopupFrame {
        title: Texts.find("Ui.Content.MewBonus")
        close: root.close

        Sentence { text: Texts.find("Ui.MewBonus.Text") }
        Icon {
            show: root.rewardImage
            anchors.horizontalCenter: parent.horizontalCenter
            width: 96
            height: 96
            Label {
                element: root.rewardCount
                x: 85
                anchors.bottom: parent.bottom
                size: Theme.large
            }
        }
        Label {
            element: root.rewardSignature
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            UiObject { element: root.freeButton }
            UiObject { element: root.adButton }
            UiObject { element: root.adOfferButton }
            UiObject { element: root.nuvelButton }
        }
    }
}
