import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement beside
    required property ObjectElement sheet
    required property TextElement rewardAmountText
    required property TextElement descriptionText
    required property ButtonElement okButton

    UiButton {
        element: root.beside
        anchors.fill: parent
    }
    PopupFrame {
        title: Texts.find("Ui.Bingo.ConfirmCraft.Title")
        Item {
            width: parent.width
            height: content.height
            UiObject {
                element: root.sheet
                anchors.fill: parent
                anchors.margins: -Theme.margin
            }
            Column {
                id: content
                width: parent.width
                spacing: Theme.margin
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    spacing: Theme.gap
                    Picture {
                        name: "icons/hard"
                        width: 56
                        height: 56
                    }
                    Label {
                        element: root.rewardAmountText
                        size: Theme.huge
                        anchors.verticalCenter: parent.verticalCenter
                    }
                }
                Sentence { element: root.descriptionText }
                PushButton {
                    element: root.okButton
                    text: Texts.find("Ui.Bingo.ConfirmCraft.Ok")
                    width: 176
                    anchors.horizontalCenter: parent.horizontalCenter
                }
            }
        }
    }
}
