import QtQuick
import Ui

// Draws the disc that its place asks for.
ViewItem {
    id: root
    required property ObjectElement disc
    required property ObjectElement rewards
    required property ObjectElement pointer
    anchors.fill: parent

    UiObject {
        element: root.disc
        anchors.fill: parent

        Picture {
            name: (root.parent as WheelRingPlace)?.disc ?? ""
            anchors.fill: parent
        }
        UiObject {
            element: root.rewards
            anchors.fill: parent
        }
    }
    Picture {
        name: "wheel/hub"
        anchors.centerIn: parent
        width: parent.width * 0.2
        height: width
    }
    UiObject {
        element: root.pointer
        anchors.horizontalCenter: parent.horizontalCenter
        y: -parent.width * 0.045
        width: 0
        height: 0

        Picture {
            name: "wheel/pointer"
            width: root.width * 0.12
            height: width * 4 / 3
            x: -width / 2
            y: -height * 24 / 128
        }
    }
}
