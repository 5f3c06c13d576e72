import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ButtonElement close
    required property LongListElement scroll
    required property ObjectElement showLowLevelCats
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
                width: Math.min(124, parent.width - all.width - Theme.gap)
            }
            Row {
                id: all
                anchors.right: parent.right
                spacing: Theme.gap
                Label {
                    text: Texts.find("Ui.UnitShop.ShowAll")
                    width: Math.min(implicitWidth, bar.width - coins.leastWidth - toggle.width - 2 * Theme.gap)
                    anchors.verticalCenter: parent.verticalCenter
                }
                UiObject { id: toggle; element: root.showLowLevelCats }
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
