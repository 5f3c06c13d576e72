import QtQuick
import Ui

// A picture that a component takes from outside: `show` is its name ("icons/coin") or an ImageElement.
Picture {
    id: root
    property var show: ""
    readonly property ImageElement element: show as ImageElement
    property color outline: "transparent"  // a line round its shape
    readonly property string file: element ? element.picture : show
    name: file === "" || outline.a === 0 ? file : file + "?outline=" + outline
    tint: element?.tinted ? element.tint : "white"
    mirror: element?.mirrorX ?? false
    visible: show !== ""
    Component.onCompleted: if (element) element.item = root
}
