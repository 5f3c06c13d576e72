import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property TextElement multiplyText
    required property TextElement earnedCount
    required property ObjectElement freeButton
    required property ObjectElement adButton
    required property ObjectElement nuvelButton
    required property ObjectElement freeByOfferButton

    PopupFrame {
        title: Texts.find("Ui.OfflineEarning.Title")

        Sentence { text: Texts.find("Ui.OfflineEarning.Text") }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            Picture {
                name: "icons/coin"
                width: 52
                height: 52
            }
            Label {
                element: root.earnedCount
                size: Theme.huge
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 6
            Label { text: Texts.find("Ui.ActiveBonuses.OfflineEarning.Title"); size: Theme.small; ink: Theme.textSoft }
            Label { element: root.multiplyText; size: Theme.small; ink: Theme.textGood }
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            UiObject { element: root.freeButton }
            UiObject { element: root.adButton }
            UiObject { element: root.nuvelButton }
            UiObject { element: root.freeByOfferButton }
        }
    }
}
