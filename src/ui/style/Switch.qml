import QtQuick
import Ui

// On or off. `on` follows a ToggleElement by itself; for another button, bind it.
UiButton {
    id: root
    property bool on: (element as ToggleElement)?.on ?? false
    implicitWidth: 60
    implicitHeight: Theme.touch

    Rectangle {
        anchors.centerIn: parent
        width: 56
        height: 32
        radius: 16
        color: root.on ? Theme.switchOn : Theme.progressTrack
        border.color: root.on ? Theme.buttons.buy.edge : Theme.panelBorder
        border.width: 2
        Rectangle {
            x: root.on ? parent.width - width - 4 : 4
            y: 4
            width: 24
            height: 24
            radius: 12
            color: "white"
            border.color: Theme.shadow
            Behavior on x { NumberAnimation { duration: Theme.quick } }
        }
    }
}
