import QtQuick
import Ui

// A popup over a darkened screen: a sheet in the middle, as high as its content, with a `title` on a ribbon and,
// given a `close` button, a cross. What stands in it goes one below the other; `room` is the greatest height
// there is, for a list that fills it.
Item {
    id: root
    property var title: ""
    property string kind: "main"
    property ButtonElement close: null
    property alias spacing: column.spacing
    default property alias content: column.data
    readonly property real room: height - Theme.safeTop - Theme.safeBottom - column.y - 3 * Theme.margin - ribbon.height / 2
    anchors.fill: parent

    function appear() {
        if (visible)
            appearing.restart()
    }
    onVisibleChanged: appear()
    Component.onCompleted: appear()

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Panel {
        id: sheet
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.safeTop + ribbon.height / 4 + (root.height - Theme.safeTop - Theme.safeBottom - height) / 2
        width: Math.min(root.width - 2 * Theme.margin, 400)
        height: column.y + column.height + Theme.margin + 4
        transform: Translate { id: rise }

        Column {
            id: column
            x: Theme.margin
            y: ribbon.visible ? ribbon.height / 2 + Theme.gap : Theme.margin + 4
            width: parent.width - 2 * x
            spacing: Theme.margin
        }
        Ribbon {
            id: ribbon
            visible: root.title !== ""
            kind: root.kind
            text: root.title
            width: Math.min(280, parent.width - 60)
            anchors.horizontalCenter: parent.horizontalCenter
            y: -height / 2
        }
        Loader {
            x: parent.width - width + 10
            y: -14
            Component.onCompleted: {
                if (root.close)
                    setSource("IconButton.qml", { element: root.close, icon: "icons/close", kind: "off", width: 46, height: 46 })
            }
        }
    }
    NumberAnimation {
        id: appearing
        target: rise
        property: "y"
        from: 16
        to: 0
        duration: Theme.soft
        easing.type: Easing.OutBack
    }
}
