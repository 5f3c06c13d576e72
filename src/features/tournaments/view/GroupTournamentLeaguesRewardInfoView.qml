import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement leagueImage
    required property ImageElement ribbonImage
    required property TextElement leagueHeaderText
    required property ScrollElement scroll
    required property ObjectElement collection
    required property ButtonElement closeButton

    PopupFrame {
        id: frame
        close: root.closeButton
        spacing: Theme.gap

        Icon {
            show: root.leagueImage
            width: 132
            height: 104
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Icon {
            id: ribbon
            show: root.ribbonImage
            width: Math.min(parent.width, 280)
            height: width * 0.24
            anchors.horizontalCenter: parent.horizontalCenter
            Label {
                element: root.leagueHeaderText
                anchors.centerIn: parent
                anchors.verticalCenterOffset: -parent.height * 0.06
                width: Math.min(implicitWidth, parent.width * 0.74)
                size: Theme.large
                font.weight: Font.Black
                ink: Theme.buttons.main.text
            }
        }
        UiScroll {
            element: root.scroll
            width: parent.width
            height: Math.min(contentHeight, frame.room - y)
            UiObject {
                element: root.collection
                content: rows
                width: frame.width
                Column {
                    id: rows
                    width: ribbon.parent.width
                    spacing: 6
                }
            }
        }
    }
}
