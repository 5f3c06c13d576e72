import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement backButton
    required property ButtonElement swapButton
    required property ButtonElement okButton
    required property ButtonElement maxButton
    required property ObjectElement from
    required property ObjectElement to
    required property InputElement currencyField

    PopupFrame {
        title: Texts.find("Ui.Withdrawal.ConvertTitle")
        close: root.backButton
        spacing: Theme.gap

        UiObject { element: root.from; width: parent.width }
        IconButton {
            element: root.swapButton
            icon: "icons/swap"
            anchors.horizontalCenter: parent.horizontalCenter
        }
        UiObject { element: root.to; width: parent.width }
        Row {
            width: parent.width
            spacing: Theme.gap
            InputBox {
                element: root.currencyField
                hint: Texts.find("Ui.Withdrawal.HowMuch")
                keys: Qt.ImhFormattedNumbersOnly
                width: parent.width - most.width - parent.spacing
            }
            PushButton {
                id: most
                element: root.maxButton
                kind: "calm"
                text: Texts.find("Ui.Withdrawal.Max")
                size: Theme.body
                implicitWidth: 80
                height: Theme.touch
            }
        }
        PushButton {
            element: root.okButton
            text: Texts.find("Ui.Withdrawal.Convert")
            width: Math.min(parent.width, 240)
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
