import QtQuick
import Style
import Ui

ScreenItem {
    PopupFrame {
        title: Texts.find("Ui.TechnicalWorks.Title")
        kind: "calm"

        Picture {
            name: "icons/settings"
            anchors.horizontalCenter: parent.horizontalCenter
            width: 96
            height: 96
        }
        Sentence {
            text: Texts.find("Ui.TechnicalWorks.Message")
            size: Theme.large
        }
    }
}
