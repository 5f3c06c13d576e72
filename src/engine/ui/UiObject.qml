import QtQuick
import Ui

// The place of an element without a look of its own. What the game adds below it lands in `content`.
Item {
    id: root
    required property NodeElement element
    property Item content: root
    implicitWidth: childrenRect.width
    implicitHeight: childrenRect.height
    Component.onCompleted: {
        element.item = root
        if (content !== root)
            element.container = content
    }
}
