import QtQuick
import Ui

// Stands on something that is scaled, and undoes that: its pictures are drawn as large as they are shown.
ViewItem {
    id: root
    required property ImageElement image
    required property ObjectElement trailStart
    required property ObjectElement trailEnd

    Item {
        scale: 1 / (root.parent?.scale || 1)
        Gradient {
            id: trail
            orientation: Gradient.Horizontal
            GradientStop { position: 0; color: "transparent" }
            GradientStop { position: 0.5; color: root.trailEnd.tint }
            GradientStop { position: 1; color: root.trailStart.tint }
        }
        Rectangle { x: -44; y: -9; width: 34; height: 4; gradient: trail }
        Rectangle { x: -44; y: 5; width: 34; height: 4; gradient: trail }
        UiImage {
            element: root.image
            x: -20
            y: -20
            width: 40
            height: 40
        }
    }
}
