import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ObjectElement collection

    PopupFrame {
        title: Texts.find("Ui.Jackpot.Title")
        close: root.closeButton

        Sentence { text: Texts.find("Ui.Jackpot.Rules") }
        UiObject {
            element: root.collection
            content: rows
            width: parent.width
            Grid {
                id: rows
                columns: 2
                spacing: Theme.gap
                anchors.horizontalCenter: parent.horizontalCenter
            }
        }
    }
}
