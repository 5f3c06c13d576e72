import QtQuick
import Style
import Ui

ScreenItem {
    PopupFrame {
        Spinner {
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence {
            text: Texts.find("Ui.Reconnect.Message")
            size: Theme.large
        }
    }
}
