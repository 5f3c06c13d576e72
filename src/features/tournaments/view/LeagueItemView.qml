import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement infoButton
    required property ImageElement leagueImage
    required property ImageElement glowImage
    required property ObjectElement buttonImage
    width: parent ? parent.width / 5 : 58
    height: 58

    UiButton {
        element: root.infoButton
        implicitWidth: root.width
        implicitHeight: root.height
        scale: root.infoButton.pressed ? 0.94 : 1
        Icon {
            show: root.glowImage
            width: 66
            height: 66
            anchors.centerIn: parent
        }
        Icon {
            show: root.leagueImage
            width: 52
            height: 44
            anchors.centerIn: parent
        }
        UiObject {
            element: root.buttonImage
            x: parent.width - 22
            y: parent.height - 22
            Picture {
                name: "icons/info"
                width: 18
                height: 18
            }
        }
    }
}
