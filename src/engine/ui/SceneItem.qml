import QtQuick

// The root of a template that lies on the screen beside others, as the parts of the home screen do. It comes at
// once and goes softly: whatever takes its place comes softly too, and nothing flashes up between them.
ViewItem {
    id: root
    property bool shown: false
    visible: shown || leaving.running
    z: -1 // below all windows, also those that fade out over it
    onShownChanged: {
        leaving.running = !shown
        opacity = 1
    }
    NumberAnimation {
        id: leaving
        target: root
        property: "opacity"
        to: 0
        duration: 120
    }
}
