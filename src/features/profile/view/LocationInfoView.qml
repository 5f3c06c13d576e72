import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property TextElement locationName
    required property ImageElement locationImage
    required property TextElement profitValueText
    required property TextElement neededPellorLvlText
    required property ButtonElement closeButton

    PopupFrame {
        title: root.locationName
        close: root.closeButton
        spacing: Theme.gap

        UiImage {
            element: root.locationImage
            anchors.horizontalCenter: parent.horizontalCenter
            width: 200
            height: width * 460 / 512
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            Label {
                text: Texts.find("Ui.LocationInfo.Income")
                ink: Theme.textSoft
                height: amount.height
            }
            Label {
                id: amount
                element: root.profitValueText
                size: Theme.title
                ink: Theme.textGood
            }
        }
        Sentence {
            element: root.neededPellorLvlText
            ink: Theme.textAccent
        }
    }
}
