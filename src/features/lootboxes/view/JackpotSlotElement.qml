import QtQuick
import Style
import Ui

// Cells without a character show a paw.
ViewItem {
    id: root
    required property TextElement number
    width: cells.width
    height: 54

    Row {
        id: cells
        spacing: 4
        Repeater {
            model: 5
            Rectangle {
                id: cell
                required property int index
                readonly property string sign: root.number.text.charAt(index)
                y: 3
                width: 42
                height: 48
                radius: 8
                color: sign === "" ? "#F1E2CC" : "#FFFFFF"
                Text {
                    text: cell.sign
                    visible: text !== ""
                    anchors.centerIn: parent
                    color: root.number.tint
                    font.pixelSize: 34
                    font.weight: Font.Black
                }
                Picture {
                    name: "icons/paw"
                    visible: cell.sign === ""
                    anchors.centerIn: parent
                    width: 26
                    height: 26
                    opacity: 0.35
                }
            }
        }
    }
}
