import QtQuick
import Style
import Ui

ScreenItem {
    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Spinner {
        anchors.centerIn: parent
    }
}
