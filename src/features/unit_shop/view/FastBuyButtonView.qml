import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ButtonElement button
    required property ImageElement itemIconImage
    required property TextElement itemPrice
    required property ImageElement levelColor
    required property TextElement pellorLevel
    width: 124
    height: 50

    PushButton {
        element: root.button
        anchors.fill: parent
        kind: "buy"
        icon: root.itemIconImage
        iconSize: 28  // leaves room for the longest price, like 999,999aa
        text: root.itemPrice
        wrap: false
        LevelBadge {
            element: root.levelColor
            text: root.pellorLevel
            height: 22
            x: -6
            y: -8
        }
    }
}
