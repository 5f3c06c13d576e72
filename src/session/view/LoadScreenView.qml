import QtQuick
import Style
import Ui

// Its background begins as the splash looked, so that nothing jumps.
ViewItem {
    id: root
    required property SkeletonElement backgroundAnimation
    required property ImageElement progressSlider
    required property TextElement loadingText
    anchors.fill: parent

    UiSkeleton {
        element: root.backgroundAnimation
        anchors.fill: parent
        covers: true
    }
    Picture {
        name: "logo"
        width: parent.width * 0.82
        height: width * 0.5
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height * 0.1
    }
    Panel {
        id: plate
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - Theme.safeBottom - 28
        width: Math.min(parent.width - 2 * Theme.margin, 400)
        height: 84

        Label {
            element: root.loadingText
            x: Theme.margin
            y: 12
            width: parent.width - 2 * x
            height: 26
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
        }
        ProgressBar {
            id: bar
            element: root.progressSlider
            value: shown
            x: Theme.margin
            y: 46
            width: parent.width - 2 * x
            // Steps come in bursts; the bar runs after them, but not any more when home may come at any moment.
            property real shown: root.progressSlider.fill
            Behavior on shown {
                id: running
                enabled: running.targetValue < 0.8
                NumberAnimation {
                    duration: Theme.soft
                }
            }
        }
        Picture {
            name: "icons/cat"
            width: 40
            height: 40
            x: bar.x + bar.shown * bar.width - width / 2
            y: bar.y + (bar.height - height) / 2
        }
    }
}
