import QtQuick
import Style

// For whoever doesn't know how it goes on.
Rectangle {
    id: root
    property alias text: label.text
    width: label.width + 32
    height: 40
    radius: height / 2
    color: "#B31B1236"

    SequentialAnimation on opacity {
        running: root.visible
        loops: Animation.Infinite
        PropertyAction { value: 0 }
        PauseAnimation { duration: 900 }
        NumberAnimation { to: 1; duration: 500; easing.type: Easing.InOutQuad }
        PauseAnimation { duration: 900 }
        NumberAnimation { to: 0; duration: 500; easing.type: Easing.InOutQuad }
    }
    Label {
        id: label
        anchors.centerIn: parent
        size: Theme.large
        ink: "#FFE9A8"
    }
}
