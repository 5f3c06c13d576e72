import QtQuick
import Ui

// A round button with an `icon` and perhaps a short `text` below. What stands in it lies over it: a Badge.
UiButton {
    id: root
    property string kind: "calm"
    property var icon: ""
    property bool mirror: false  // turns the icon alone
    property var text: ""
    property int textOverlap: 9  // how much of the button the text may cover
    property bool hasLock: false  // while it is off
    readonly property var colors: Theme.buttons[element.interactable ? kind : "off"]
    implicitWidth: Theme.touch + 4
    implicitHeight: Theme.touch + 4

    Plate {
        anchors.fill: parent
        radius: width / 2
        colors: root.colors
        pressed: root.element.pressed
        Icon {
            show: root.icon
            mirror: root.mirror
            anchors.centerIn: parent
            width: root.width * 0.66
            height: width
        }
    }
    Caption {
        visible: (root.text.text ?? root.text) !== ""
        text: root.text
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - root.textOverlap
    }
    Picture {
        visible: root.hasLock && !root.element.interactable
        name: "icons/lock"
        width: 22
        height: 22
        anchors.right: parent.right
        anchors.bottom: parent.bottom
    }
}
