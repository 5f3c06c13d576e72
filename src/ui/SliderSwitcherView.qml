import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement button
    required property ImageElement background
    required property ImageElement fill
    required property ImageElement handle
    required property SliderElement slider
    width: 60
    height: Theme.touch

    UiButton {
        element: root.button
        implicitWidth: root.width
        implicitHeight: root.height

        UiImage {
            element: root.background
            anchors.centerIn: parent
            width: 56
            height: 32
            UiImage {
                element: root.fill
                anchors.fill: parent
            }
            UiImage {
                element: root.handle
                x: 3 + (parent.width - width - 6) * root.slider.value
                y: 3
                width: 26
                height: 26
                Behavior on x { NumberAnimation { duration: Theme.quick } }
            }
        }
    }
}
