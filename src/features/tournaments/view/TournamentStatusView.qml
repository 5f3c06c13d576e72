import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement descriptionText
    required property ObjectElement hintDescriptionText
    required property ObjectElement gameContainer
    required property TextElement gameNameText
    required property ImageElement gameIcon
    width: parent ? parent.width : 288
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: Theme.gap
        Picture {
            visible: !root.gameContainer.item?.visible
            name: "icons/tournament"
            width: 112
            height: 112
            anchors.horizontalCenter: parent.horizontalCenter
        }
        UiObject {
            element: root.gameContainer
            width: parent.width
            Column {
                width: column.width
                spacing: Theme.gap
                Icon {
                    show: root.gameIcon
                    width: 96
                    height: 96
                    anchors.horizontalCenter: parent.horizontalCenter
                }
                Label {
                    element: root.gameNameText
                    width: parent.width
                    size: Theme.title
                    ink: Theme.textAccent
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
        Sentence {
            element: root.descriptionText
            size: Theme.large
        }
        UiObject {
            element: root.hintDescriptionText
            width: parent.width
            Label {
                text: Texts.find("UI.Tournament.Status.Hint")
                width: column.width
                wrap: true
                ink: Theme.textSoft
                horizontalAlignment: Text.AlignHCenter
            }
        }
    }
}
