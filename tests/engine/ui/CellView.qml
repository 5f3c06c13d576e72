import QtQuick
import Ui

ViewItem {
    id: root
    required property TextElement number
    width: 80
    height: 50

    UiText {
        element: root.number
    }
}
