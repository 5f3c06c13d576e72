import QtQuick
import Ui

// A picture of the game, drawn as large as the item. A `picture` given here shows until the game sets another.
Item {
    id: root
    required property ImageElement element
    property string picture: ""
    property int fillMode: Image.PreserveAspectFit
    readonly property string shown: element.picture !== "" ? element.picture : picture
    implicitWidth: 48
    implicitHeight: 48
    Component.onCompleted: element.item = root

    Item {
        width: parent.width * root.element.fill
        height: parent.height
        clip: root.element.fill < 1
        Image {
            width: root.width
            height: root.height
            fillMode: root.fillMode
            mirror: root.element.mirrorX
            mirrorVertically: root.element.mirrorY
            sourceSize: Qt.size(root.width, root.height)
            source: {
                if (root.shown === "" || root.width <= 0 || root.height <= 0)
                    return ""
                if (root.shown.includes("://"))
                    return root.shown
                const tint = root.element.tint
                return "image://pictures/" + root.shown
                        + (root.element.tinted && !Qt.colorEqual(tint, "white") ? "?tint=" + tint : "")
            }
        }
    }
}
