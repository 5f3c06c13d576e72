import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property TextElement requireCurrency
    required property ImageElement requireIcon
    required property TextElement signature
    required property ScrollElement scroll
    required property ObjectElement currencyCollectionView

    PopupFrame {
        id: frame
        close: root.close
        spacing: Theme.gap

        Row {
            id: missing
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 6
            Icon {
                show: root.requireIcon
                width: 36
                height: 36
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                element: root.requireCurrency
                size: Theme.title
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Label {
            id: what
            element: root.signature
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
        }
        UiScroll {
            id: scroll
            element: root.scroll
            width: parent.width
            contentWidth: width
            height: Math.min(contentHeight, frame.room - missing.height - what.height - 2 * frame.spacing)
            contentHeight: packs.height
            UiObject {
                id: packs
                element: root.currencyCollectionView
                width: scroll.width
                height: shelf.height
                content: shelf
                CardShelf { id: shelf; width: parent.width }
            }
        }
    }
}
