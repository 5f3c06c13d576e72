import QtQuick
import Ui
import Style

// The middle of `unit` lies under the finger; the cat is held a little higher, so that the finger doesn't hide it.
ViewItem {
    id: root
    required property ObjectElement unit
    required property ImageElement picture
    anchors.fill: parent

    UiObject {
        element: root.unit
        width: 100
        height: 100

        Rectangle {
            x: 20
            y: 84
            width: 60
            height: 14
            radius: 7
            color: Theme.shadow
        }
        UiImage {
            element: root.picture
            x: -1
            y: -16
            width: 102
            height: 102
        }
    }
}
