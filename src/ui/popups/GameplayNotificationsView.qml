import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement notificationText
    anchors.fill: parent

    Toast {
        text: root.notificationText
    }
}
