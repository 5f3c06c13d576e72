import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement pageImage
    required property TextElement descriptionText
    required property TextElement buttonText
    required property ButtonElement buttonUrl
    width: 260
    height: 300

    Column {
        width: parent.width
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.gap
        UiImage {
            element: root.pageImage
            width: 130
            height: 130
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence { element: root.descriptionText }
        PushButton {
            element: root.buttonUrl
            text: root.buttonText
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
