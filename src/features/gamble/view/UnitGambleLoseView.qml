import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement playerUnit
    required property ImageElement currencyImage
    required property TextElement unitPrice
    required property ButtonElement closeButton
    required property ButtonElement buyButton
    required property ButtonElement adButton
    required property ButtonElement adOfferButton
    z: shown ? 0 : 1 // fades in front of the table, which goes at the same time

    PopupFrame {
        title: Texts.find("Ui.UnitGamble.Lost")
        kind: "danger"
        close: root.closeButton

        UiImage {
            element: root.playerUnit
            width: 110
            height: 110
            opacity: 0.75
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence { text: Texts.find("Ui.UnitGamble.BuyBack") }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            PushButton {
                element: root.adButton
                text: Texts.find("Ui.Button.Free")
                icon: "icons/ads"
                width: 190
            }
            PushButton {
                element: root.adOfferButton
                text: Texts.find("Ui.Button.Free")
                width: 190
            }
            PushButton {
                element: root.buyButton
                kind: "buy"
                text: root.unitPrice
                icon: root.currencyImage
                width: 190
            }
        }
    }
}
