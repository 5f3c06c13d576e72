import QtQuick
import Ui

ViewItem {
    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: "#9ad4e0"
    }
}
