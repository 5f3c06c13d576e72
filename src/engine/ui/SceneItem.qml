import QtQuick

// The root of a template that lies on the screen beside others, as the parts of the home screen do. It comes at
// once and goes softly: whatever takes its place comes softly too, and nothing flashes up between them. What goes
// in the frame it came in has never been seen, and goes at once.
ViewItem {
    id: root
    property bool shown: false
    property bool seen: false
    visible: shown || leaving.running
    z: -1 // below all windows, also those that fade out over it
    onVisibleChanged: Qt.callLater(() => seen = visible) // qmllint disable
    onShownChanged: {
        leaving.running = !shown && seen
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
