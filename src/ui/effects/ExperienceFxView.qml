import QtQuick
import Ui

// A spark that flies to the right, with its tail behind it.
ViewItem {
    width: 36
    height: 36

    Picture {
        name: "effects/sparkle"
        tint: "#FFD75E"
        width: 14
        height: 14
        x: -34
        anchors.verticalCenter: parent.verticalCenter
        opacity: 0.35
    }
    Picture {
        name: "effects/sparkle"
        tint: "#FFD75E"
        width: 22
        height: 22
        x: -18
        anchors.verticalCenter: parent.verticalCenter
        opacity: 0.6
    }
    Picture {
        name: "effects/glow"
        anchors.centerIn: parent
        width: 56
        height: 56
    }
    Picture {
        name: "effects/sparkle"
        anchors.fill: parent
    }
}
