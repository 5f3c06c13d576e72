import QtQuick
import Ui

// A large picture that is never turned or resized while it is shown.
Item {
    id: root
    required property ImageElement element
    Component.onCompleted: element.item = root

    Picture {
        anchors.fill: parent
        name: root.element.picture
        // Without a graphics processor, smoothing costs several times the painting, and changes nothing here.
        smooth: GraphicsInfo.api !== GraphicsInfo.Software
    }
}
