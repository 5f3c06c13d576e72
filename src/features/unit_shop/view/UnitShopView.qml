import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ButtonElement close
    required property LongListElement scroll
    required property ObjectElement showLowLevelCats
    required property ObjectElement showBestText
    required property ObjectElement showAllText
    required property TextElement softCurrency

    PopupFrame {
        id: frame
        title: Texts.find("Ui.Content.UnitShop")
        close: root.close
        spacing: Theme.gap

        Item {
            id: bar
            width: parent.width
            height: Theme.touch
            CurrencyCounter {
                id: coins
                text: root.softCurrency
                iconSize: 28
                width: Math.min(124, parent.width - levels.width - Theme.gap)
            }
            Row {
                id: levels
                anchors.right: parent.right
                spacing: 3
                UiObject {
                    element: root.showBestText
                    anchors.verticalCenter: parent.verticalCenter
                    Label { text: Texts.find("Ui.UnitShop.ShowBest"); size: Theme.small }
                }
                UiObject { element: root.showLowLevelCats }
                UiObject {
                    element: root.showAllText
                    anchors.verticalCenter: parent.verticalCenter
                    Label { text: Texts.find("Ui.UnitShop.ShowAll"); size: Theme.small }
                }
            }
        }
        UiLongList {
            element: root.scroll
            width: parent.width
            height: frame.room - bar.height - frame.spacing
            columns: 2
            spacing: Theme.gap
        }
    }
}
