import QtQuick
import Ui

// Shows the cells of a LongList as pages, each as large as the list. A short push turns one page, and so does a
// quick flick.
Flickable {
    id: root
    required property LongListElement element
    readonly property bool paged: true
    readonly property int page: element?.page ?? 0
    readonly property bool turning: dragging || turn.running
    // Where the finger came down. That may be on the way to this page.
    property int start: 0
    property real from: 0
    clip: true
    boundsBehavior: Flickable.StopAtBounds
    flickableDirection: Flickable.HorizontalFlick
    contentHeight: height
    onWidthChanged: {
        turn.stop()
        element?.arrange()
        contentX = from = page * width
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
        turn.stop()
        if (dragging)
            return
        const pushed = (contentX - from) / width
        settle(Math.abs(pushed) > 0.15 ? start + Math.sign(pushed) : start)
    }
    // Comes after the end of dragging, and knows how fast the finger was. Who flicks back stays on his page. On a slow
    // phone a push can fall into one frame, and is no dragging: only this takes it to a page.
    onFlickStarted: {
        const direction = Math.sign(horizontalVelocity)
        if (Math.abs(horizontalVelocity) > 300)
            settle((contentX - from) * direction < 0 ? start : start + direction)
        else
            settle(page)
    }
    function settle(next: int) {
        element.page = next
        turnToPage(350)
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
                if (active) {
                    root.start = root.page
                    root.from = root.contentX
                }
                if (turn.running)
                    turn.paused = active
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
