import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement membershipIcon
    required property TextElement nickName
    required property TextElement rewardAmount
    width: parent?.width ?? 280
    height: row.height

    ListRow {
        id: row
        icon: root.membershipIcon
        title: root.nickName
        Label { element: root.rewardAmount; ink: Theme.textGood; size: Theme.small; anchors.verticalCenter: parent.verticalCenter }
        Picture { name: "icons/hard"; width: 26; height: 26; anchors.verticalCenter: parent.verticalCenter }
    }
    Picture {
        name: "icons/crown"
        width: 20
        height: 20
        x: 21
        y: row.height / 2 - 24
    }
}
