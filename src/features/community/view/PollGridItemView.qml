import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ToggleElement choseOptionToggle
    required property ImageElement optionImage
    required property TextElement pollNumber
    required property TextElement votesPercentText
    // Two or three stand side by side.
    width: parent ? (parent.width - (parent.visibleChildren.length - 1) * Theme.gap) / Math.max(1, parent.visibleChildren.length) : 90
    height: 150

    UiButton {
        element: root.choseOptionToggle
        anchors.fill: parent
        implicitWidth: 0
        Rectangle {
            anchors.fill: parent
            radius: Theme.radiusSmall
            color: Theme.panelSoft
            border.width: root.choseOptionToggle.on ? 4 : 2
            border.color: root.choseOptionToggle.on ? Theme.buttons.main.edge : Theme.panelBorder
        }
        UiImage {
            element: root.optionImage
            y: 8
            width: parent.width - 16
            height: 86
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            element: root.pollNumber
            y: 96
            width: parent.width
            height: 22
            ink: Theme.textSoft
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            element: root.votesPercentText
            y: 117
            width: parent.width
            height: 28
            size: Theme.large
            ink: root.choseOptionToggle.on ? Theme.textAccent : Theme.textGood
            horizontalAlignment: Text.AlignHCenter
        }
        // Until he has voted.
        Rectangle {
            visible: root.choseOptionToggle.interactable
            y: 119
            width: 24
            height: 24
            radius: 12
            anchors.horizontalCenter: parent.horizontalCenter
            color: Theme.panel
            border.width: 2
            border.color: Theme.textSoft
            Picture {
                visible: root.choseOptionToggle.on
                name: "icons/check"
                anchors.fill: parent
            }
        }
    }
}
