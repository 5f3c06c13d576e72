import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property TextElement dayNameKey
    required property ImageElement dayStatusImage
    required property ParticlesElement fireAnimation
    width: 34
    height: 58

    Rectangle {
        visible: root.dayNameKey.tinted  // today
        x: -1
        y: -5
        width: parent.width + 2
        height: parent.height + 9
        radius: 10
        color: "transparent"
        border.color: root.dayNameKey.tint
    }
    Label {
        element: root.dayNameKey
        text: Texts.find(root.dayNameKey.text)
        size: Theme.small
        ink: "white"
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
    }
    UiImage {
        element: root.dayStatusImage
        y: 21
        width: 34
        height: 34
        anchors.horizontalCenter: parent.horizontalCenter
    }
    Burst {
        element: root.fireAnimation
        pictures: ["effects/sparkle"]
        reach: 30
        x: parent.width / 2
        y: 38
    }
}
