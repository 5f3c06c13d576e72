import QtQuick

// What something gives: `icon`, `text`, and on the right `amount`, when the text doesn't tell it.
Rectangle {
    id: root
    property var icon: ""
    property var text: ""
    property var amount: ""
    property color ink: Theme.text
    // On a card in the shop there is little room.
    property bool small: width < 240
    width: parent?.width ?? 0
    height: Math.max(small ? 28 : 40, label.height + 8)
    radius: Theme.radiusSmall
    color: Theme.panelSoft

    Icon {
        id: picture
        show: root.icon
        x: 8
        width: root.small ? 22 : 32
        height: width
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: label
        element: root.text
        x: picture.x + picture.width + 8
        width: many.x - x - 6
        wrap: true
        size: root.small ? Theme.small : Theme.body
        lineHeight: 0.95
        ink: root.ink
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: many
        element: root.amount
        x: parent.width - width - (text === "" ? 0 : 10)
        size: root.small ? Theme.body : Theme.large
        ink: root.ink
        anchors.verticalCenter: parent.verticalCenter
    }
}
