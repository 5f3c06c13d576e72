import QtQuick
import Ui

// A text that leads somewhere else, of less weight than a button.
UiButton {
    id: root
    property var text: ""
    implicitWidth: label.implicitWidth + 12
    implicitHeight: 44

    Label {
        id: label
        anchors.centerIn: parent
        width: Math.min(implicitWidth, root.width)
        element: root.text
        size: Theme.small
        ink: Theme.textAccent
        font.underline: true
    }
}
