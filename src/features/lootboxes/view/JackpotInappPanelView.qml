import QtQuick
import Style
import Ui

// Gold on a stage: the amount in the light, with the rays turning slowly behind it.
ViewItem {
    id: root
    required property ButtonElement winnersButton
    required property ButtonElement infoButton
    required property TextElement score
    implicitWidth: 296
    height: 112

    Rectangle {
        anchors.fill: parent
        radius: Theme.radius
        color: "#8A4A12"
    }
    Rectangle {
        id: stage
        x: 3
        y: 3
        width: parent.width - 6
        height: parent.height - 10
        radius: Theme.radius - 3
        clip: true
        gradient: Gradient {
            GradientStop { position: 0; color: "#FFE08A" }
            GradientStop { position: 1; color: "#F5A52E" }
        }
        Picture {
            name: "effects/rays"
            anchors.centerIn: parent
            width: 230
            height: 230
            opacity: 0.55
        }
    }
    Column {
        anchors.centerIn: stage
        width: stage.width - 108
        Picture {
            name: "shop/hard-4"
            width: 58
            height: 46
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            element: root.score
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.huge
            ink: "#5A2608"
            font.weight: Font.Black
        }
    }
    IconButton {
        element: root.infoButton
        icon: "icons/info"
        x: 10
        anchors.verticalCenter: stage.verticalCenter
    }
    IconButton {
        element: root.winnersButton
        icon: "icons/crown"
        kind: "special"
        x: parent.width - width - 10
        anchors.verticalCenter: stage.verticalCenter
    }
}
