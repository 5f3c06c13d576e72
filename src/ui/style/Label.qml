import QtQuick

// A text: `text`, or `element`, a TextElement that the game fills. On one line it shrinks a little where the
// room is short; with `wrap` it takes the lines it needs.
Text {
    id: root
    property var element: ""
    property int size: Theme.body
    property color ink: Theme.text
    property bool wrap: false
    text: element.text ?? element
    color: element.tinted ? element.tint : ink
    textFormat: Text.PlainText
    font.pixelSize: size
    font.weight: Font.ExtraBold
    fontSizeMode: wrap ? Text.FixedSize : Text.HorizontalFit
    minimumPixelSize: Theme.small
    wrapMode: wrap ? Text.WordWrap : Text.NoWrap
    verticalAlignment: Text.AlignVCenter
    Component.onCompleted: if (element.text !== undefined) element.item = root
}
