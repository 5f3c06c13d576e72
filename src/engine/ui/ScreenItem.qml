import QtQuick

// The root of a template that covers the whole screen: a popup with its scrim, or a window's main view. It takes
// the touches for all that lies below, and comes and goes softly; while it goes, touches pass through already.
// What is `late` waits a moment first, in case it changes back.
ViewItem {
    id: root
    property bool shown: false
    property bool late: false
    property color ground: "transparent" // what a whole page stands on
    readonly property bool covers: true
    anchors.fill: parent
    opacity: shown ? 1 : 0
    visible: shown || opacity > 0
    // A popup goes above the bars of the window that takes its place. A late one may have another above it by then.
    z: shown || late || ground.a > 0 ? 0 : 1
    Behavior on opacity {
        id: fading
        SequentialAnimation {
            PauseAnimation {
                duration: root.late ? 300 : 0
            }
            NumberAnimation {
                duration: 120
                // The next page comes sooner than the last one goes, or home would shine through both. `shown` would
                // tell it too late.
                easing.type: fading.targetValue === 1 ? Easing.OutCubic
                                                      : root.ground.a > 0 ? Easing.InQuad : Easing.OutQuad
            }
        }
    }

    Rectangle {
        anchors.fill: parent
        color: root.ground
    }
    // Takes what a wheel, or two fingers on a touchpad, can't scroll in it, or the lists below would move.
    MouseArea {
        anchors.fill: parent
        enabled: root.shown
        acceptedButtons: Qt.NoButton
        onWheel: {}
    }
}
