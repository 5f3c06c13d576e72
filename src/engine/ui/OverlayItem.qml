import QtQuick

// The root of a template that lies over the windows that share it, as the tab bar does. It stays when one of them
// takes the place of another, and comes and goes as softly as they do otherwise. A new scene has it from the start.
ViewItem {
    id: root
    property bool shown: false
    property bool isNew: true
    opacity: shown ? 1 : 0
    visible: opacity > 0
    onVisibleChanged: if (shown) isNew = false
    Behavior on opacity {
        enabled: !root.isNew
        NumberAnimation {
            duration: 120
            easing.type: Easing.OutQuad
        }
    }
}
