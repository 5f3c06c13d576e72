import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement date
    required property TextElement nickname
    required property TextElement sum
    width: 280
    height: 56

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panelSoft
    }
    Column {
        x: 10
        width: parent.width - gems.width - 30
        anchors.verticalCenter: parent.verticalCenter
        Label { element: root.nickname; width: parent.width; elide: Text.ElideRight }
        Label { element: root.date; width: parent.width; size: Theme.small; ink: Theme.textSoft }
    }
    Row {
        id: gems
        x: parent.width - width - 10
        spacing: 4
        anchors.verticalCenter: parent.verticalCenter
        Label { element: root.sum; ink: Theme.textGood; anchors.verticalCenter: parent.verticalCenter }
        Picture { name: "icons/hard"; width: 26; height: 26 }
    }
}
