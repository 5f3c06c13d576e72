import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ObjectElement cardPlace
    required property TextElement nftCardNameText
    required property TextElement seasonText
    required property TextElement nftCardQuotText

    PopupFrame {
        close: root.closeButton
        spacing: Theme.gap
        UiObject {
            element: root.cardPlace
            width: parent.width
            height: 232
        }
        Sentence {
            element: root.nftCardNameText
            size: Theme.title
        }
        Label {
            element: root.seasonText
            width: parent.width
            size: Theme.small
            ink: Theme.textSoft
            horizontalAlignment: Text.AlignHCenter
        }
        Sentence {
            element: root.nftCardQuotText
            font.italic: true
        }
    }
}
