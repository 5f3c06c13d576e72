import QtQuick
import Ui

// A cell of the reel: a character, or a paw.
Rectangle {
    id: root
    property string sign
    property color ink
    width: 42
    height: 48
    radius: 8
    color: sign === "" ? "#F1E2CC" : "#FFFFFF"

    Text {
        text: root.sign
        anchors.centerIn: parent
        color: root.ink
        font.pixelSize: 34
        font.weight: Font.Black
    }
    Picture {
        name: "icons/paw"
        visible: root.sign === ""
        anchors.centerIn: parent
        width: 26
        height: 26
        opacity: 0.35
    }
}
