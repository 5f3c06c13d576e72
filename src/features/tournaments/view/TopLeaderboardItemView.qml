import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ObjectElement ownPlace
    required property ObjectElement rising
    required property ObjectElement falling
    required property ObjectElement rewardContainer
    required property ImageElement medalImage
    required property ImageElement rewardImage
    required property ImageElement avatarImage
    required property TextElement placeText
    required property TextElement nickNameText
    required property TextElement scoreText
    required property TextElement rewardText
    required property TextElement chaseText
    width: parent ? parent.width : 288
    height: 50

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panelSoft
    }
    UiObject {
        id: own
        element: root.ownPlace
        anchors.fill: parent
        Rectangle {
            width: root.width
            height: root.height
            radius: Theme.radiusSmall
            color: Theme.activeTab
        }
    }
    component Zone: UiObject {
        id: zone
        property color color
        y: 8
        Rectangle {
            width: 5
            height: zone.parent.height - 16
            radius: 2.5
            color: zone.color
        }
    }
    Zone { element: root.rising; color: Theme.textGood }
    Zone { element: root.falling; color: Theme.textBad }
    Label {
        element: root.placeText
        visible: !medal.visible
        x: 4
        width: 34
        height: parent.height
        horizontalAlignment: Text.AlignHCenter
    }
    Icon {
        id: medal
        show: root.medalImage
        x: 4
        width: 34
        height: 38
        anchors.verticalCenter: parent.verticalCenter
    }
    Rectangle {
        x: 42
        width: 40
        height: 40
        radius: 20
        color: own.visible ? "#FFE9B4" : Theme.panel
        anchors.verticalCenter: parent.verticalCenter
        Icon {
            show: root.avatarImage
            anchors.centerIn: parent
            width: 34
            height: 34
        }
    }
    Column {
        x: 90
        width: score.x - x - Theme.gap
        anchors.verticalCenter: parent.verticalCenter
        PlayerName {
            element: root.nickNameText
            width: parent.width
            elide: Text.ElideRight
        }
        Label {
            element: root.chaseText
            width: parent.width
            size: Theme.small
            elide: Text.ElideRight
        }
        UiObject {
            element: root.rewardContainer
            Row {
                height: 20
                spacing: 3
                Icon {
                    show: root.rewardImage
                    width: 18
                    height: 18
                }
                Label {
                    element: root.rewardText
                    height: parent.height
                    size: Theme.small
                }
            }
        }
    }
    Label {
        id: score
        element: root.scoreText
        x: parent.width - width - 12
        height: parent.height
        size: Theme.large
    }
}
