import QtQuick
import Ui

// An amount of a currency. With a button as `element` it shows a plus, unless the button is off, and can be pressed.
Item {
    id: root
    property ButtonElement element: null
    property var icon: "icons/coin"
    property int iconSize: 36
    property var text: ""
    readonly property real leastWidth: label.x + label.implicitWidth * Theme.small / label.size + 4
    implicitWidth: label.implicitWidth + label.x + 12
    implicitHeight: Theme.touch
    opacity: element?.pressed ? 0.8 : 1
    Component.onCompleted: if (element) element.item = root

    Rectangle {
        x: 8
        width: parent.width - 8
        height: 32
        anchors.verticalCenter: parent.verticalCenter
        radius: 16
        color: Theme.panel
        border.color: Theme.panelBorder
        border.width: 2
    }
    Icon {
        show: root.icon
        width: root.iconSize
        height: root.iconSize
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: label
        element: root.text
        x: root.iconSize + 1
        width: parent.width - x - 4
        anchors.verticalCenter: parent.verticalCenter
    }
    Icon {
        show: root.element?.interactable ? "icons/plus" : ""
        width: root.iconSize / 2
        height: width
        x: root.iconSize * 0.62
        y: parent.height / 2 + 4
    }
}
