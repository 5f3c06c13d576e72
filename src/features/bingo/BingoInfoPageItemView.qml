import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement pageImage
    required property TextElement headerText
    required property TextElement infoText
    width: 260
    height: 320

    Column {
        width: parent.width
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.gap
        UiImage {
            element: root.pageImage
            width: 170
            // A long text takes its room from the picture.
            height: Math.min(150, root.height - header.height - info.height - 2 * parent.spacing)
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence {
            id: header
            element: root.headerText
            size: Theme.large
        }
        Sentence {
            id: info
            element: root.infoText
            ink: Theme.textSoft
        }
    }
}
