import QtQuick
import Style
import Ui

ScreenItem {
    PopupFrame {
        Spinner {
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            text: Texts.find("Ui.Reconnect.Message")
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.large
            wrap: true
        }
    }
}
