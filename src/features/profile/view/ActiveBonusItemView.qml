import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement icon
    required property TextElement titleKey
    required property TextElement value
    width: parent?.width ?? 0
    height: 36

    Icon {
        id: picture
        show: root.icon
        width: 30
        height: 30
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        text: Texts.find(root.titleKey.text)
        x: picture.width + Theme.gap
        width: amount.x - x - Theme.gap
        anchors.verticalCenter: parent.verticalCenter
    }
    Label {
        id: amount
        element: root.value
        x: parent.width - width
        ink: Theme.textAccent
        anchors.verticalCenter: parent.verticalCenter
    }
}
