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
        Label {
            text: Texts.find("Ui.TechnicalWorks.Message")
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
            wrap: true
        }
    }
}
