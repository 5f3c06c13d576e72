import QtQuick
import Ui

ViewItem {
    id: root
    required property TextElement name
    required property ButtonElement pet
    required property ObjectElement kittens
    width: 200
    height: 100

    UiText {
        element: root.name
    }
    UiButton {
        element: root.pet
        y: 30
        width: 100
        height: 50
        Rectangle {
            anchors.fill: parent
            color: "red"
        }
    }
    UiObject {
        element: root.kittens
        x: 120
        width: 80
        height: 100
        content: column
        Column {
            id: column
        }
    }
}
