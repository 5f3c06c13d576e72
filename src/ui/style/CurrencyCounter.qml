import QtQuick
import Ui

// An amount of a currency. With a button as `element` it shows a plus, unless the button is off, and can be pressed.
Item {
    id: root
    property ButtonElement element: null
    property var icon: "icons/coin"
    property var text: ""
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
        width: 36
        height: 36
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: label
        element: root.text
        x: 39
        width: parent.width - x - 8
        anchors.verticalCenter: parent.verticalCenter
    }
    Icon {
        show: root.element?.interactable ? "icons/plus" : ""
        width: 18
        height: 18
        x: 23
        y: parent.height - 22
    }
}
