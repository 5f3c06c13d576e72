import QtQuick

// A short notice, below the purses at the top of the screen and of the shop.
Rectangle {
    id: root
    property var text: ""
    readonly property real usualY: Theme.safeTop + 132
    x: parent ? (parent.width - width) / 2 : 0
    y: usualY
    width: Math.min(label.implicitWidth + 40, parent ? parent.width - 2 * Theme.margin : 320)
    height: label.height + 16
    radius: Math.min(height / 2, Theme.radius)
    color: "#F0382B45"
    border.color: "#80FFF3E2"
    border.width: 2
    onVisibleChanged: if (visible) appearing.restart()
    Component.onCompleted: appearing.start()

    Label {
        id: label
        element: root.text
        x: 20
        y: 8
        width: parent.width - 40
        wrap: true
        horizontalAlignment: Text.AlignHCenter
        ink: "#FFF3E2"
    }
    NumberAnimation {
        id: appearing
        target: root
        property: "opacity"
        from: 0
        to: 1
        duration: Theme.soft
    }
}
