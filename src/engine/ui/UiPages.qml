import QtQuick
import Ui

// Shows the cells of a LongList as pages, each as large as the list. A short push turns one page, and so does a
// quick flick.
Flickable {
    id: root
    required property LongListElement element
    readonly property bool paged: true
    readonly property int page: element?.page ?? 0
    readonly property bool turning: dragged || turn.running
    // What the finger has done to the pages, and not only to what scrolls on them.
    property bool dragged: false
    property real flickSpeed: 0
    clip: true
    boundsBehavior: Flickable.StopAtBounds
    flickableDirection: Flickable.HorizontalFlick
    contentHeight: height
    onWidthChanged: {
        turn.stop()
        element?.arrange()
        contentX = page * width
    }
    // A hidden list learns only when it appears how far it reaches.
    onContentWidthChanged: {
        if (!turning)
            contentX = Math.min(page * width, Math.max(0, contentWidth - width))
    }
    onHeightChanged: element?.arrange()
    onContentXChanged: element?.arrange()
    onPageChanged: turnToPage(700)
    onTurningChanged: element.turning = turning
    Component.onCompleted: {
        element.item = root
        element.container = contentItem
    }
    onDraggingChanged: {
        if (dragging) {
            turn.stop()
            dragged = true
        }
    }
    // On a slow phone a push can fall into one frame. Then it flicks the pages without dragging them. Their own speed
    // is a mean, which there still goes on when the finger flicks back.
    onFlickStarted: {
        dragged = true
        flickSpeed = -finger.point.velocity.x
    }
    // By the finger's own way, since on a slow phone the pages follow only the last of it, or none. A finger that goes
    // back in the end stays on its page.
    function letGo(way: real) {
        const speed = Math.sign(way) * flickSpeed
        const isPush = speed > 300 || (speed > -100 && Math.abs(way) > 0.18 * width)
        if (isPush)
            element.page += Math.sign(way)
        if (isPush || dragged)
            turnToPage(350)
        dragged = false
        flickSpeed = 0
    }
    function turnToPage(duration: int) {
        turn.duration = duration
        turn.to = page * width
        turn.restart()
    }

    // Over the pages, since what scrolls on them keeps the finger to itself. As their child it would let them take the
    // finger from there. A column leaves no room for an item without a size.
    Item {
        parent: root.parent
        z: 1
        Item {
            x: root.x
            y: root.y
            width: root.width
            height: root.height
            visible: root.visible
            PointHandler {
                id: finger
                readonly property vector2d way: Qt.vector2d(point.pressPosition.x - point.position.x,
                                                            point.pressPosition.y - point.position.y)
                // Its first 8 points tell a push from the thumb of somebody who reads on, which drifts aside later. A
                // thumb that rolls at first is told by how little it was ever up or down.
                property vector2d start
                property real depth
                onWayChanged: {
                    if (start.length() < 8)
                        start = way
                    depth = Math.max(depth, Math.abs(way.y))
                }
                // A page that turns waits for the finger, or it would jump back when it is dragged.
                onActiveChanged: {
                    if (turn.running)
                        turn.paused = active
                    if (!active) {
                        root.letGo(Math.abs(start.x) > Math.abs(start.y) || Math.abs(way.x) > 2 * depth ? way.x : 0)
                        start = Qt.vector2d(0, 0)
                        depth = 0
                    }
                }
            }
        }
    }
    // A mouse's wheel turns no pages, nor do two fingers on a touchpad.
    WheelHandler {
        orientation: Qt.Horizontal
        acceptedDevices: PointerDevice.Mouse | PointerDevice.TouchPad
    }
    NumberAnimation {
        id: turn
        target: root
        property: "contentX"
        easing.type: Easing.OutCubic
    }
}
