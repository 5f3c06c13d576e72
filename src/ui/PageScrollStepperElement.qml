import QtQuick
import Style
import Ui

// Small to see, wide enough to press. More than three share the width of three, less half a dot at both ends.
ViewItem {
    id: root
    required property ButtonElement button
    required property ObjectElement selectedImage
    readonly property int count: parent?.children.length ?? 1
    width: count > 3 ? (3 * 44 - 14) / count : 44
    height: Theme.touch
    z: selected.visible ? 1 : 0

    UiButton {
        element: root.button
        implicitWidth: root.width
        implicitHeight: root.height
        Rectangle {
            anchors.centerIn: parent
            width: 14
            height: 14
            radius: 7
            color: Theme.progressTrack
        }
        UiObject {
            id: selected
            element: root.selectedImage
            anchors.centerIn: parent
            Rectangle {
                width: 14
                height: 14
                radius: 7
                color: Theme.progress
            }
        }
    }
}
