import QtQuick
import Ui
import Style

SceneItem {
    id: root
    required property TextElement countPlaces
    required property ObjectElement trackPlaceCollection
    required property ObjectElement finish
    required property ParticlesElement coinsExplosion
    required property ParticlesElement firework
    anchors.fill: parent

    Item {
        id: track
        anchors.centerIn: parent
        width: parent.width
        height: width * 1920 / 1080

        // The lamps and the count stand on the far kerb. Where the home screen's buttons reach it, as below a phone's own
        // bar, they stand below those.
        readonly property real buttonsEnd: Theme.safeTop + 100 - y
        UiObject {
            element: root.trackPlaceCollection
            content: lamps
            anchors.horizontalCenter: parent.horizontalCenter
            y: Math.max(parent.width * 0.29, parent.buttonsEnd)
            Row {
                id: lamps
                spacing: 3
            }
        }
        Rectangle {
            x: parent.width - width - 4
            y: Math.max(parent.width * 0.295, parent.buttonsEnd)
            width: count.implicitWidth + 14
            height: 20
            radius: 10
            color: Theme.panel
            Label {
                id: count
                element: root.countPlaces
                anchors.centerIn: parent
                size: Theme.small
            }
        }
        Item {
            x: parent.width / 2
            y: parent.width * 1530 / 1080
            Burst { element: root.firework; pictures: ["effects/sparkle", "effects/confetti-1", "effects/confetti-3"]; count: 9; reach: 60; duration: 700 }
            Burst { element: root.coinsExplosion; pictures: ["icons/coin", "effects/coin"]; size: 18 }
            UiObject { element: root.finish }
        }
    }
}
