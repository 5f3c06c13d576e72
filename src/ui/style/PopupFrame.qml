import QtQuick
import Ui

// A popup over a darkened screen: a sheet (`element`) in the middle, as high as its content, with a `title` on a
// ribbon and, given a `close` button, a cross. What stands in it goes one below the other; `room` is the greatest
// height there is, for a list that fills it. Above a phone's keyboard the sheet moves up as far as the field in use
// needs.
Item {
    id: root
    property var title: ""
    property string kind: "main"
    property ButtonElement close: null
    property NodeElement element: null
    property alias spacing: column.spacing
    default property alias content: column.data
    readonly property real room: height - Theme.safeTop - Theme.safeBottom - column.y - 3 * Theme.margin - ribbon.height / 2
    readonly property real lowest: height - Math.max(Theme.safeBottom, Theme.keyboard)
    readonly property real highest: Theme.safeTop + ribbon.height / 2 + Theme.gap
    anchors.fill: parent

    // The end of the field in use, with what stands right below it.
    function usedTo(): real {
        const field = root.Window.activeFocusItem;
        return field instanceof TextInput ? sheet.mapFromItem(field, 0, field.height).y + 84 : 0;
    }
    function appear() {
        if (visible)
            appearing.restart()
    }
    onVisibleChanged: appear()
    Component.onCompleted: {
        if (element)
            element.item = sheet
        appear()
    }

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Panel {
        id: sheet
        anchors.horizontalCenter: parent.horizontalCenter
        y: {
            const middle = ribbon.height / 4 + (Theme.safeTop + root.lowest - height) / 2;
            if (Theme.keyboard === 0 || middle >= root.highest)
                return middle;
            return Math.max(root.lowest - height - Theme.gap, Math.min(root.highest, root.lowest - root.usedTo()));
        }
        Behavior on y {
            enabled: Theme.keyboard > 0
            NumberAnimation { duration: Theme.soft }
        }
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
