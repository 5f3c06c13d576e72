import QtQuick
import Ui

// A button with a `text`, an `icon`, or both, as on a price. `kind`: "main" for what the player came for, "buy" for
// what costs something, "calm" for the rest, "special", "danger"; a colour that the game sets goes before it.
UiButton {
    id: root
    property string kind: "main"
    property var text: ""
    property var icon: ""
    property int size: Theme.large
    property int iconSize: 26
    property bool wrap: true  // a price stays on one line
    readonly property var colors: !element.interactable ? Theme.buttons.off
                                : element.tinted ? Theme.buttonOf(element.tint) : Theme.buttons[kind]
    readonly property real iconRoom: picture.visible ? picture.width + row.spacing : 0
    implicitWidth: Math.max(104, label.implicitWidth + iconRoom + 32)
    implicitHeight: Theme.touch + 2

    Plate {
        anchors.fill: parent
        colors: root.colors
        pressed: root.element.pressed
        Row {
            id: row
            anchors.centerIn: parent
            spacing: 6
            Icon {
                id: picture
                show: root.icon
                width: root.iconSize
                height: root.iconSize
                anchors.verticalCenter: parent.verticalCenter
            }
            Label {
                id: label
                element: root.text
                size: root.size
                ink: root.colors.text
                width: Math.min(implicitWidth, root.width - root.iconRoom - 16)
                height: root.height - 7
                wrapMode: root.wrap ? Text.WordWrap : Text.NoWrap
                fontSizeMode: Text.Fit
                horizontalAlignment: Text.AlignHCenter
                lineHeight: 0.9
                anchors.verticalCenter: parent.verticalCenter
            }
        }
    }
}
