import QtQuick
import Style
import Ui

ScreenItem {
    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Panel {
        anchors.centerIn: parent
        width: 104
        height: 104
        Spinner {
            anchors.centerIn: parent
        }
    }
}
