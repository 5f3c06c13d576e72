import QtQuick
import Ui

// Shows what a password's field hides.
UiButton {
    id: root
    property ToggleElement toggle: element as ToggleElement
    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    Picture {
        anchors.centerIn: parent
        name: root.toggle.on ? "icons/eye" : "icons/eye-off"
        width: 28
        height: 28
    }
}
