import QtQuick
import Ui

// Sits on the upper right corner of what it stands in. `text`: "!", "new" or a number. Where the game switches
// between a mark and a number: `element` is the whole badge, `mark` the "!", `count` the number.
Rectangle {
    id: root
    property NodeElement element: null
    property NodeElement mark: null
    property TextElement count: null
    property string text: mark ? "!" : ""
    x: parent ? parent.width - width + 5 : 0
    y: -5
    implicitWidth: Math.max(height, row.width + 12)
    implicitHeight: 24
    radius: height / 2
    color: Theme.badge
    border.color: "white"
    border.width: 2
    Component.onCompleted: if (element) element.item = root

    Row {
        id: row
        anchors.centerIn: parent
        Label {
            id: sign
            text: root.text
            size: Theme.small
            ink: "white"
            Component.onCompleted: if (root.mark) root.mark.item = sign
        }
        Label {
            element: root.count ?? ""
            size: Theme.small
            ink: "white"
        }
    }
}
