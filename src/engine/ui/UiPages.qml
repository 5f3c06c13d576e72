import QtQuick
import Ui

// Shows the cells of a LongList as pages, each as large as the list. A short push turns one page.
Flickable {
    id: root
    required property LongListElement element
    readonly property bool paged: true
    readonly property int page: element?.page ?? 0
    readonly property bool turning: dragging || turn.running
    clip: true
    boundsBehavior: Flickable.StopAtBounds
    flickableDirection: Flickable.HorizontalFlick
    maximumFlickVelocity: 1
    contentHeight: height
    onWidthChanged: {
        turn.stop()
        element?.arrange()
        contentX = page * width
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
        const pushed = contentX / width - page
        if (Math.abs(pushed) > 0.15)
            element.page += Math.sign(pushed)
        turnToPage(350)
    }
    function turnToPage(duration: int) {
        turn.duration = duration
        turn.to = page * width
        turn.restart()
    }

    NumberAnimation {
        id: turn
        target: root
        property: "contentX"
        easing.type: Easing.OutCubic
    }
}
