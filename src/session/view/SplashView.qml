import QtQuick
import Ui

ViewItem {
    anchors.fill: parent

    Picture {
        name: "splash"
        anchors.fill: parent
        fillMode: Image.PreserveAspectCrop
    }
    Picture {
        name: "logo"
        width: parent.width * 0.82
        height: width * 0.5
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.1
    }
}
