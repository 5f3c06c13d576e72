import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ButtonElement button
    required property ImageElement itemIconImage
    required property TextElement itemPrice
    required property TextElement pellorLevel
    width: 124
    height: 50

    PushButton {
        element: root.button
        anchors.fill: parent
        kind: "buy"
        icon: root.itemIconImage
        iconSize: 40
        text: root.itemPrice
        LevelBadge {
            text: root.pellorLevel
            height: 22
            x: -6
            y: -8
        }
    }
}
