import QtQuick
import Ui

// Shows the cells of a LongList, each as high as its own template says. They share the width of `columns`; with
// 0 columns they keep their own width, and as many as fit stand side by side.
Flickable {
    id: root
    required property LongListElement element
    property int columns: 1
    property real spacing: 0
    clip: true
    boundsBehavior: Flickable.StopAtBounds
    contentWidth: width
    onWidthChanged: element?.arrange()
    onHeightChanged: element?.arrange()
    onContentYChanged: element?.arrange()
    Component.onCompleted: {
        element.item = root
        element.container = contentItem
    }
}
