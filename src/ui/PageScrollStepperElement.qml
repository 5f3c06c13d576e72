import QtQuick
import Style
import Ui

// Small to see, wide enough to press.
ViewItem {
    id: root
    required property ButtonElement button
    required property ObjectElement selectedImage
    width: 24
    height: Theme.touch

    UiButton {
        element: root.button
        anchors.fill: parent
        Rectangle {
            anchors.centerIn: parent
            width: 12
            height: 12
            radius: 6
            color: Theme.progressTrack
        }
        UiObject {
            element: root.selectedImage
            anchors.centerIn: parent
            Rectangle {
                width: 12
                height: 12
                radius: 6
                color: Theme.progress
            }
        }
    }
}
