import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement medal
    required property TextElement place
    required property TextElement nickName
    required property TextElement scoreSpend
    required property TextElement scoreEarning
    width: 256
    height: 54

    component Gems: Row {
        id: gems
        property TextElement amount
        property color ink: Theme.text
        spacing: 3
        anchors.right: parent.right
        Label { element: gems.amount; size: Theme.small; ink: gems.ink }
        Picture { name: "icons/hard"; width: 16; height: 16; anchors.verticalCenter: parent.verticalCenter }
    }

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panelSoft
    }
    Label {
        element: root.place
        visible: !medal.visible
        x: 4
        width: 36
        height: parent.height
        horizontalAlignment: Text.AlignHCenter
    }
    Icon {
        id: medal
        show: root.medal
        x: 4
        width: 36
        height: 36
        anchors.verticalCenter: parent.verticalCenter
    }
    PlayerName {
        element: root.nickName
        x: 46
        width: sums.x - x - Theme.gap
        height: parent.height
        elide: Text.ElideRight
    }
    Column {
        id: sums
        x: parent.width - width - 10
        anchors.verticalCenter: parent.verticalCenter
        Gems { amount: root.scoreSpend; ink: Theme.textSoft }
        Gems { amount: root.scoreEarning; ink: Theme.textGood }
    }
}
