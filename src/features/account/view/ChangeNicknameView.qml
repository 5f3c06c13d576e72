import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement placeholder
    required property InputElement input
    required property ButtonElement continueButton
    required property ButtonElement closeButton
    required property TextElement priceText
    required property ObjectElement ribbon

    PopupFrame {
        title: Texts.find("Ui.ChangeNickname.Title")
        close: root.closeButton

        Sentence { text: Texts.find("Ui.ChangeNickname.Message") }
        InputBox {
            element: root.input
            hint: root.placeholder.text
            keys: Qt.ImhNoPredictiveText
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: -6
            UiObject {
                id: price
                element: root.ribbon
                anchors.horizontalCenter: parent.horizontalCenter
                Icon {
                    show: "ribbons/special"
                    width: 176
                    height: width * 0.24
                    Row {
                        anchors.centerIn: parent
                        anchors.verticalCenterOffset: -parent.height * 0.06
                        spacing: 4
                        Icon { show: "icons/hard"; width: 22; height: 22; anchors.verticalCenter: parent.verticalCenter }
                        Label { element: root.priceText; ink: Theme.buttons.special.text }
                    }
                }
            }
            PushButton {
                element: root.continueButton
                kind: price.visible ? "buy" : "main"
                text: Texts.find("Ui.ChangeNickname.Continue")
                width: 200
                anchors.horizontalCenter: parent.horizontalCenter
            }
        }
    }
}
