import QtQuick
import Ui

// The game moves `rise` up from the middle.
ViewItem {
    id: root
    required property ObjectElement rise
    required property TextElement value

    UiObject {
        element: root.rise
        width: row.width
        height: row.height

        Row {
            id: row
            spacing: 3
            Picture {
                name: "icons/coin"
                width: 22
                height: 22
                anchors.verticalCenter: parent.verticalCenter
            }
            UiText {
                element: root.value
                textColor: "#4A2413"
                style: Text.Outline
                styleColor: "#FFF3C4"
                font.pixelSize: 19
                font.weight: Font.ExtraBold
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
