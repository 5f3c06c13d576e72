import QtQuick

// A title on a ribbon, of the same kinds as buttons.
Icon {
    id: root
    property string kind: "main"
    property var text: ""
    show: "ribbons/" + (kind === "buy" ? "good" : kind)
    width: 280
    height: width * 0.24

    Label {
        element: root.text
        anchors.centerIn: parent
        anchors.verticalCenterOffset: -parent.height * 0.06
        width: Math.min(implicitWidth, parent.width * 0.74)
        size: Theme.title
        font.weight: Font.Black
        ink: Theme.buttons[root.kind].text
    }
}
