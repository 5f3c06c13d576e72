import QtQuick
import Ui

ViewItem {
    id: root
    required property ImageElement image
    width: 260
    height: 220

    UiImage {
        element: root.image
        anchors.fill: parent
        anchors.margins: 8
    }
}
