import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement lootboxIcon
    required property TextElement chanceText
    width: 122
    height: card.height

    Card {
        id: card
        width: parent.width
        picture: root.lootboxIcon
        pictureHeight: 76
        title: root.chanceText
    }
}
