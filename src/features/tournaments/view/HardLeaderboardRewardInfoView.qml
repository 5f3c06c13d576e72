import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement placeText
    required property ImageElement placeIcon
    required property TextElement hardRewardAmount
    required property TextElement hardRewardPercent
    required property ImageElement statusRewardIcon
    required property TextElement statusRewardAmount
    width: 92
    height: 112

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panelSoft
    }
    Item {
        id: place
        y: 4
        width: parent.width
        height: 32
        Label {
            element: root.placeText
            visible: !root.placeIcon.item?.visible
            anchors.centerIn: parent
            size: Theme.large
        }
        Icon {
            show: root.placeIcon
            width: 32
            height: 32
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
    Column {
        y: place.y + place.height
        width: parent.width
        Row {
            spacing: 3
            anchors.horizontalCenter: parent.horizontalCenter
            Picture { name: "icons/hard"; width: 20; height: 20; anchors.verticalCenter: parent.verticalCenter }
            Label { element: root.hardRewardAmount; anchors.verticalCenter: parent.verticalCenter }
        }
        Label {
            element: root.hardRewardPercent
            size: Theme.small
            ink: Theme.textSoft
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Row {
            spacing: 3
            anchors.horizontalCenter: parent.horizontalCenter
            Icon { show: root.statusRewardIcon; width: 24; height: 24 }
            Label { element: root.statusRewardAmount; size: Theme.small; anchors.verticalCenter: parent.verticalCenter }
        }
    }
}
