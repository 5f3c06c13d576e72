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
        Label {
            element: root.nftCardNameText
            width: parent.width
            size: Theme.title
            wrap: true
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            element: root.seasonText
            width: parent.width
            size: Theme.small
            ink: Theme.textSoft
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            element: root.nftCardQuotText
            width: parent.width
            wrap: true
            font.italic: true
            horizontalAlignment: Text.AlignHCenter
        }
    }
}
