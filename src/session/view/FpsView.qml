import QtQuick
import Ui

ViewItem {
    id: root
    required property TextElement rate

    UiText {
        element: root.rate
        x: 20
        y: 20
        font.pixelSize: 50
        font.bold: true
        color: "#FF00FF"
    }
}
