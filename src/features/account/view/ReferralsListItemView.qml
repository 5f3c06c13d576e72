import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement number
    required property TextElement nickname
    width: 280
    height: 44

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panelSoft
    }
    Label {
        element: root.number
        x: 10
        width: 36
        height: parent.height
        ink: Theme.textSoft
    }
    Label {
        element: root.nickname
        x: 50
        width: parent.width - x - 10
        height: parent.height
        elide: Text.ElideRight
    }
}
