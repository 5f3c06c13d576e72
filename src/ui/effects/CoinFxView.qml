import QtQuick
import Ui

ViewItem {
    width: 30
    height: 30

    Picture {
        name: "icons/coin"
        anchors.fill: parent
    }
}
