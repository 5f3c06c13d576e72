import QtQuick
import Ui

// Stands on something that is scaled, and undoes that: its picture is drawn as large as it is shown.
ViewItem {
    id: root
    required property ImageElement image

    Item {
        scale: 1 / (root.parent?.scale || 1)
        UiImage {
            element: root.image
            x: -44
            y: -20
            width: 64
            height: 40
        }
    }
}
