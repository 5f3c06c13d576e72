import QtQuick
import Ui

// A picture that a component takes from outside: `show` is its name ("icons/coin") or an ImageElement.
Picture {
    id: root
    property var show: ""
    readonly property ImageElement element: show as ImageElement
    name: element ? element.picture : show
    tint: element?.tinted ? element.tint : "white"
    mirror: element?.mirrorX ?? false
    visible: show !== ""
    Component.onCompleted: if (element) element.item = root
}
