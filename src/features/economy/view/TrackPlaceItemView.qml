import QtQuick
import Ui

ViewItem {
    id: root
    required property ObjectElement busy
    required property ObjectElement busyOutline
    width: 8
    height: 8

    Rectangle {
        anchors.fill: parent
        radius: 4
        color: "#554A3340"
        border.color: root.busyOutline.tint
        border.width: 1.5
    }
    UiObject {
        element: root.busy
        Rectangle {
            width: 8
            height: 8
            radius: 4
            color: root.busy.tint
        }
    }
}
