import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement craftButton
    required property ImageElement iconButton
    required property ObjectElement collectText
    required property ObjectElement frame
    required property ObjectElement jackpotReady
    required property ObjectElement jackpotShadow
    readonly property bool isReady: craftButton.interactable
    readonly property bool hasText: collectText.item?.visible ?? false
    width: Math.min(parent?.width ?? 60, parent?.height ?? 60)
    height: width

    UiObject {
        element: root.jackpotShadow
        anchors.fill: parent
        Picture {
            id: rays
            name: "effects/rays"
            anchors.centerIn: parent
            width: parent.width * 2
            height: width
            RotationAnimation on rotation {
                from: 0
                to: 360
                duration: 12000
                loops: Animation.Infinite
                running: rays.visible
            }
        }
    }
    // Nobody should overlook a line that he has filled.
    SequentialAnimation on scale {
        running: root.isReady && root.visible
        onStopped: root.scale = 1
        loops: Animation.Infinite
        NumberAnimation { from: 1; to: 1.07; duration: 420; easing.type: Easing.InOutSine }
        NumberAnimation { from: 1.07; to: 1; duration: 420; easing.type: Easing.InOutSine }
        PauseAnimation { duration: 900 }
    }
    UiButton {
        element: root.craftButton
        anchors.fill: parent
        implicitWidth: 0
        implicitHeight: 0
        Plate {
            anchors.fill: parent
            colors: root.isReady ? Theme.buttons.main : Theme.buttons.off
            pressed: root.craftButton.pressed
            UiObject {
                element: root.frame
                anchors.fill: parent
                Rectangle {
                    anchors.fill: parent
                    anchors.margins: 2
                    radius: Theme.radiusSmall - 4
                    color: "transparent"
                    border.color: "#66FFFFFF"
                    border.width: 2
                }
            }
            Icon {
                show: root.iconButton
                anchors.horizontalCenter: parent.horizontalCenter
                y: root.hasText ? 2 : (parent.height - height) / 2
                width: parent.width * (root.hasText ? 0.6 : 0.68)
                height: width
                opacity: root.isReady ? 1 : 0.45
            }
            UiObject {
                element: root.jackpotReady
                anchors.fill: parent
                Picture {
                    name: "icons/crown"
                    width: 22
                    height: 22
                    x: parent.width - width - 2
                    y: parent.height - height - 2
                }
            }
            UiObject {
                element: root.collectText
                width: parent.width
                height: 18
                y: parent.height - height - 1
                Label {
                    text: Texts.find("Ui.Bingo.Collect")
                    size: Theme.small
                    ink: (root.isReady ? Theme.buttons.main : Theme.buttons.off).text
                    anchors.centerIn: parent
                }
            }
        }
    }
}
