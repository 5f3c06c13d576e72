import QtQuick
import Style
import Ui

// Where there is nothing left to do: a medal for it.
UiObject {
    id: root
    required property string text

    Column {
        width: root.width
        spacing: Theme.gap
        Picture {
            name: "icons/medal"
            width: 96
            height: 96
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Sentence { text: root.text }
    }
}
