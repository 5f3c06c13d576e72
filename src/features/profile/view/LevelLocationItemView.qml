import QtQuick
import Ui
import Style

// A row of the map with its island on one side. The path comes from the row below.
ViewItem {
    id: root
    required property ButtonElement locationButton
    required property TextElement locationName
    required property ObjectElement levelNotification
    required property ImageElement island
    required property ImageElement islandClose
    required property ObjectElement hatches
    required property AnimationElement motion
    readonly property real opening: motion.state === "OpenLocation" ? motion.progress : 0
    width: parent?.width ?? 0
    height: 190

    UiObject {
        element: root.hatches
        x: parent.width / 2
        y: parent.height / 2
        width: 0
        height: 0
        scale: 1 / 3
    }
    Item {
        x: parent.width / 2
        y: parent.height / 2

        UiButton {
            element: root.locationButton
            x: -width / 2
            y: -height / 2
            width: 156
            height: 160

            UiImage {
                element: root.island
                width: parent.width
                height: width * 460 / 512
                scale: root.opening > 0 ? Math.min(1, 0.6 + 0.4 * root.opening + 0.12 * Math.sin(Math.PI * root.opening)) : 1
            }
            UiImage {
                element: root.islandClose
                width: parent.width
                height: width * 460 / 512
                scale: 1 + root.opening * 0.5
                opacity: 1 - root.opening
            }
            Rectangle {
                anchors.horizontalCenter: parent.horizontalCenter
                anchors.bottom: parent.bottom
                width: name.width + 20
                height: 26
                radius: 13
                color: Theme.panel
                border.color: Theme.panelBorder
                border.width: 2
                Label {
                    id: name
                    element: root.locationName
                    anchors.centerIn: parent
                    width: Math.min(implicitWidth, 158)
                    size: Theme.small
                }
            }
            Badge {
                element: root.levelNotification
                text: "!"
                x: parent.width - width - 14
                y: 22
            }
        }
    }
}
