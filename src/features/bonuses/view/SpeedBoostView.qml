import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ImageElement timeLeft
    required property TextElement timer
    required property ObjectElement freeButton
    required property ObjectElement adButton
    required property ObjectElement adCooldownButton
    required property ObjectElement adOfferButton
    required property ObjectElement nuvelButton

    PopupFrame {
        title: Texts.find("Ui.Content.SpeedBoost")
        close: root.close

        Picture {
            name: "icons/speed"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 84
            height: 84
        }
        Sentence { text: Texts.find("Ui.SpeedBoost.Text") }
        ProgressBar {
            width: parent.width
            value: root.timeLeft.fill
            text: root.timer
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            UiObject { element: root.freeButton }
            UiObject { element: root.adButton }
            UiObject { element: root.adCooldownButton }
            UiObject { element: root.adOfferButton }
            UiObject { element: root.nuvelButton }
        }
    }
}
