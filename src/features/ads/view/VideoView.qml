import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property TextElement timeLeft
    required property ImageElement progress

    Picture {
        name: "splash"
        anchors.fill: parent
        fillMode: Image.PreserveAspectCrop
    }
    Picture {
        name: "logo"
        width: parent.width * 0.82
        height: width * 0.5
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.safeTop + parent.height * 0.1
    }
    IconButton {
        element: root.close
        icon: "icons/close"
        kind: "off"
        x: parent.width - width - Theme.gap
        y: Theme.safeTop + Theme.gap
    }
    ProgressBar {
        value: root.progress.fill
        text: root.timeLeft
        width: Math.min(320, parent.width - 2 * Theme.margin)
        height: 40
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - Theme.safeBottom - Theme.margin
    }
}
