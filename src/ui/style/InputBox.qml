import QtQuick
import Ui

// A field to write in; `hint` shows while it is empty.
Rectangle {
    id: root
    required property InputElement element
    property var hint: ""
    property alias field: input
    width: parent ? parent.width : 280
    implicitHeight: Theme.touch
    radius: Theme.radiusSmall
    color: Theme.panelSoft
    border.color: input.activeFocus ? Theme.buttons.main.edge : Theme.panelBorder
    border.width: 2

    Label {
        element: root.hint
        visible: input.text === "" && !input.activeFocus
        x: 14
        width: parent.width - 28
        height: parent.height
        font.weight: Font.DemiBold
        ink: Theme.textSoft
    }
    UiInput {
        id: input
        element: root.element
        anchors.fill: parent
        leftPadding: 14
        rightPadding: 14
        verticalAlignment: TextInput.AlignVCenter
        font.pixelSize: Theme.body
        font.weight: Font.ExtraBold
        color: Theme.text
        selectionColor: Theme.activeTab
        selectedTextColor: Theme.text
    }
}
