import QtQuick
import Ui

Text {
    id: root
    required property TextElement element
    property color textColor: "black"
    text: element.text
    color: element.tinted ? element.tint : textColor
    textFormat: Text.PlainText
    Component.onCompleted: element.item = root
}
