import QtQuick
import Style
import Ui

// A place in a leaderboard. What stands in it comes before the name.
Rectangle {
    id: root
    required property ImageElement medal
    required property TextElement place
    required property TextElement nickName
    required property TextElement score
    required property ObjectElement own
    property string scoreIcon: ""
    default property alias content: badges.data
    anchors.fill: parent
    radius: Theme.radiusSmall
    color: Theme.panelSoft

    UiObject {
        element: root.own
        anchors.fill: parent
        Rectangle {
            anchors.fill: parent
            radius: Theme.radiusSmall
            color: Theme.activeTab
        }
    }
    Icon {
        show: root.medal
        x: 8
        width: 36
        height: 36
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        element: root.place
        x: 4
        width: 44
        height: parent.height
        horizontalAlignment: Text.AlignHCenter
    }
    Row {
        id: badges
        x: 52
        anchors.verticalCenter: parent.verticalCenter
    }
    PlayerName {
        element: root.nickName
        x: badges.x + (badges.width > 0 ? badges.width + 4 : 0)
        width: amount.x - x - 6
        height: parent.height
        elide: Text.ElideRight
    }
    Row {
        id: amount
        x: parent.width - width - 10
        height: parent.height
        spacing: 4
        Label { element: root.score; height: parent.height }
        Picture {
            name: root.scoreIcon
            width: 22
            height: 22
            anchors.verticalCenter: parent.verticalCenter
        }
    }
}
