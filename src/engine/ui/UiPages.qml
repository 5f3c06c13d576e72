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
    // On a slow phone a push can fall into one frame. Then it flicks the pages without dragging them.
    onFlickStarted: flickSpeed = horizontalVelocity
    // By the finger's own way, since on a slow phone the pages follow only the last of it. Who flicks back stays on his
    // page.
    function letGo(way: real) {
        if (Math.abs(flickSpeed) > 300 ? way * flickSpeed > 0 : Math.abs(way) > 0.18 * width)
            element.page += Math.sign(way)
        turnToPage(350)
        dragged = false
        flickSpeed = 0
    }
    function turnToPage(duration: int) {
        turn.duration = duration
        turn.to = page * width
        turn.restart()
    }

    // Over the pages, since what scrolls on them keeps the finger to itself. A page that turns waits for it, or it
    // would jump back when it is dragged.
    Item {
        parent: root
        anchors.fill: parent
        z: 1
        PointHandler {
            onActiveChanged: {
                if (turn.running)
                    turn.paused = active
                if (!active && (root.dragged || root.flickSpeed !== 0))
                    root.letGo(point.pressPosition.x - point.position.x)
            }
        }
    }
    // A mouse's wheel turns no pages.
    WheelHandler {
        orientation: Qt.Horizontal
    }
    NumberAnimation {
        id: turn
        target: root
        property: "contentX"
        easing.type: Easing.OutCubic
    }
}
