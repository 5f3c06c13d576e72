import QtQuick
import Ui

// A picture of the game. The one given here shows until the game sets another.
Item {
    id: root
    required property ImageElement element
    property alias fillMode: image.fillMode
    property string picture: ""
    implicitWidth: 48
    implicitHeight: 48
    Component.onCompleted: element.item = root

    Item {
        width: parent.width * root.element.fill
        height: parent.height
        clip: root.element.fill < 1
        Picture {
            id: image
            width: root.width
            height: root.height
            mirror: root.element.mirrorX
            mirrorVertically: root.element.mirrorY
            name: root.element.picture !== "" ? root.element.picture : root.picture
            tint: root.element.tinted ? root.element.tint : "white"
        }
    }
}
