import QtQuick
import Ui

ViewItem {
    Rectangle {
        anchors.fill: parent
        color: "#9ad4e0"
    }
}
