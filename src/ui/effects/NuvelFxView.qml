import QtQuick
import Ui

ViewItem {
    width: 30
    height: 30

    Picture {
        name: "icons/hard"
        anchors.fill: parent
    }
}
