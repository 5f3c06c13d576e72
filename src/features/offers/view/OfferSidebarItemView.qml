import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ButtonElement button
    required property ImageElement icon
    required property TextElement timerText
    width: timerText.text === "" ? 46 : time.width + 2
    height: 46

    IconButton {
        element: root.button
        kind: "special"
        icon: root.icon
        anchors.horizontalCenter: parent.horizontalCenter
        width: 46
        height: 46
    }
    Caption {
        id: time
        visible: root.timerText.text !== ""
        text: root.timerText
        anchors.horizontalCenter: parent.horizontalCenter
        y: 32
        width: implicitWidth - 6
    }
}
