import QtQuick
import Ui

// Scrolls whatever stands in it; what the game adds lands in `content`.
Flickable {
    id: root
    required property ScrollElement element
    property Item content: contentItem
    clip: true
    boundsBehavior: Flickable.StopAtBounds
    contentWidth: contentItem.childrenRect.width
    contentHeight: contentItem.childrenRect.height
    Component.onCompleted: {
        element.item = root
        element.container = content
    }
}
