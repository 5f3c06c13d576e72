import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement picture
    required property TextElement title
    width: 150
    height: card.height

    Card {
        id: card
        width: parent.width
        picture: root.picture
        title: root.title
    }
}
