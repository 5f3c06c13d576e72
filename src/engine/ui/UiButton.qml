import QtQuick
import Ui

// Gives way under the finger. What it looks like is up to what stands in it.
Item {
    id: root
    required property ButtonElement element
    default property alias content: face.data
    implicitWidth: face.childrenRect.width
    implicitHeight: face.childrenRect.height
    Component.onCompleted: element.item = root

    Item {
        id: face
        anchors.fill: parent
        scale: root.element.pressed ? 0.94 : 1
        Behavior on scale {
            NumberAnimation {
                duration: 90
                easing.type: Easing.OutQuad
            }
        }
    }
}
