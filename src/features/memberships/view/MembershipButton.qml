import QtQuick
import Style
import Ui

// The price to press, or why there is none.
Item {
    id: root
    property ButtonElement button
    property TextElement buttonText
    property TextElement stateKey
    width: parent?.width ?? 0
    height: price.height

    PushButton {
        id: price
        element: root.button
        kind: "buy"
        text: root.buttonText
        size: Theme.body
        wrap: false
        width: parent.width
    }
    Sentence {
        element: root.stateKey
        text: Texts.find(root.stateKey.text)
        height: parent.height
    }
}
