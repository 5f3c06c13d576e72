import QtQuick
import Ui

// One tab of a TabBar: a `text` and perhaps an `icon` over it. What stands in it lies over it: a Badge.
// Behind a "|" the text may have a short form for the smallest phones.
UiButton {
    id: root
    property bool selected: (element as ToggleElement)?.on ?? false
    property var icon: ""
    property var text: ""
    readonly property var forms: (text.text ?? text).split("|")
    implicitWidth: Math.max(44, name.implicitWidth + 4)
    implicitHeight: 44

    Rectangle {
        anchors.fill: parent
        anchors.margins: 1
        visible: root.selected || root.element.pressed
        radius: Theme.radiusSmall
        color: root.selected ? Theme.activeTab : Theme.panel
    }
    Column {
        anchors.centerIn: parent
        spacing: -2
        Icon {
            show: root.icon
            outline: root.selected ? "#FFF8EC" : "transparent"
            width: 34
            height: width
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            id: name
            element: root.text
            text: root.forms[Window.width < 350 ? root.forms.length - 1 : 0]
            size: Theme.small
            ink: root.selected ? Theme.text : Theme.textSoft
            width: Math.min(implicitWidth, root.width)
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
