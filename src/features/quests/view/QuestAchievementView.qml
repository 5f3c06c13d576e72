import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement premiumBack
    required property ImageElement rewardImage
    required property TextElement rewardText
    required property TextElement description
    required property ObjectElement progress
    required property ImageElement sliderProgress
    required property TextElement progressText
    required property ButtonElement goButton
    required property ImageElement goImage
    required property ButtonElement claimButton
    required property ButtonElement lockButton
    required property ImageElement lockImage
    required property TextElement lockText
    width: parent?.width ?? 304
    height: 112

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.panel
        border.width: 2
        border.color: root.premiumBack.tinted ? root.premiumBack.tint : Theme.panelBorder
    }
    Column {
        id: reward
        x: 3
        width: 80
        anchors.verticalCenter: parent.verticalCenter
        UiImage {
            element: root.rewardImage
            width: 46
            height: 46
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            element: root.rewardText
            width: parent.width
            height: 24
            ink: Theme.textGood
            horizontalAlignment: Text.AlignHCenter
        }
    }
    Label {
        element: root.description
        x: 86
        y: 8
        width: parent.width - x - 8
        height: 44
        ink: root.premiumBack.tinted ? Theme.textAccent : Theme.text
        wrap: true
        lineHeight: 0.95
    }
    UiObject {
        element: root.progress
        x: 86
        y: 56
        width: parent.width - x - 10
        height: 48
        Row {
            anchors.fill: parent
            spacing: Theme.gap
            ProgressBar {
                value: root.sliderProgress.fill
                text: root.progressText
                width: parent.width - (go.visible ? go.width + parent.spacing : 0)
                anchors.verticalCenter: parent.verticalCenter
            }
            IconButton {
                id: go
                element: root.goButton
                icon: root.goImage.picture || "icons/arrow"
                width: 46
                height: 46
            }
        }
    }
    PushButton {
        element: root.claimButton
        text: Texts.find("Ui.Quests.Claim")
        x: 86
        y: 54
        width: parent.width - x - 10
        size: Theme.body
    }
    UiButton {
        element: root.lockButton
        anchors.fill: parent
        implicitWidth: 0
        implicitHeight: 0
        Row {
            x: 86
            y: 54
            width: parent.width - x - 10
            height: 50
            spacing: 6
            Icon {
                id: badge
                show: root.lockImage
                width: 50
                height: 50
                Picture { name: "icons/lock"; x: parent.width - width; y: parent.height - height; width: 24; height: 24 }
            }
            Label {
                element: root.lockText
                width: parent.width - badge.width - parent.spacing
                height: parent.height
                wrap: true
                size: Theme.small
                ink: Theme.textSoft
            }
        }
    }
}
