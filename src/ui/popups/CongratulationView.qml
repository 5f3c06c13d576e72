import QtQuick
import Ui

ScreenItem {
    id: root
    required property ImageElement rewardImage
    required property TextElement rewardText
    required property ButtonElement close

    Rectangle {
        anchors.fill: parent
        color: "#99000000"
    }
    Rectangle {
        anchors.centerIn: parent
        width: 300
        height: 280
        radius: 22
        Column {
            anchors.centerIn: parent
            spacing: 16
            UiImage {
                element: root.rewardImage
                anchors.horizontalCenter: parent.horizontalCenter
                width: 120
                height: 120
            }
            UiText {
                element: root.rewardText
                anchors.horizontalCenter: parent.horizontalCenter
                font.pixelSize: 19
            }
            UiButton {
                element: root.close
                anchors.horizontalCenter: parent.horizontalCenter
                width: 120
                height: 48
                Rectangle {
                    anchors.fill: parent
                    radius: 14
                    color: "#FFB640"
                }
            }
        }
    }
}
