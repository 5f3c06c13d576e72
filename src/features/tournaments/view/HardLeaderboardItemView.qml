import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement medal
    required property TextElement place
    required property TextElement nickName
    required property TextElement score
    required property ObjectElement ownBackground
    required property ImageElement membershipIcon
    width: parent?.width ?? 280
    height: 44

    LeaderboardRow {
        medal: root.medal
        place: root.place
        nickName: root.nickName
        score: root.score
        own: root.ownBackground
        scoreIcon: "icons/hard"
        Icon { show: root.membershipIcon; width: 28; height: 28 }
    }
}
