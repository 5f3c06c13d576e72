import QtQuick
import Ui

ViewItem {
    id: root
    required property ImageElement medal
    required property TextElement place
    required property TextElement nickName
    required property TextElement score
    required property ObjectElement ownBackground
    width: parent?.width ?? 280
    height: 44

    LeaderboardRow {
        medal: root.medal
        place: root.place
        nickName: root.nickName
        score: root.score
        own: root.ownBackground
        scoreIcon: "icons/coin"
    }
}
