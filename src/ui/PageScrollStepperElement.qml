import QtQuick
import Style
import Ui

// Small to see, wide enough to press.
ViewItem {
    id: root
    required property ButtonElement button
    required property ObjectElement selectedImage
    width: 44
    height: Theme.touch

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
