import QtQuick
import Ui

ViewItem {
    id: root
    required property ImageElement image
    UiImage {
        element: root.image
        picture: "icons/paw"
        x: -width / 2
        y: -height / 2
        width: 48
        height: 48
        opacity: 0.9
    }
}
