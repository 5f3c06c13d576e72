import QtQuick
import Ui
import Style

// A cat tells what comes next, below the board that it is about. A tap anywhere will do.
ScreenItem {
    id: root
    required property ButtonElement close
    required property TextElement message

    UiObject {
        element: root.close
        anchors.fill: parent

        Rectangle {
            anchors.fill: parent
            color: Theme.shade
            opacity: 0.75
        }
        SpeechBubble {
            id: bubble
            text: root.message
            tail: 0.25
            anchors.horizontalCenter: parent.horizontalCenter
            anchors.bottom: cat.top
            anchors.bottomMargin: 10
        }
        Picture {
            id: cat
            name: "cats/10"
            width: 130
            height: 130
            x: bubble.x + bubble.width * bubble.tail - width / 2
            anchors.bottom: parent.bottom
            anchors.bottomMargin: Theme.safeBottom + 20
        }
        Rectangle {
            anchors.fill: goOn
            anchors.margins: -8
            radius: 12
            color: Theme.shade
        }
        Label {
            id: goOn
            text: Texts.find("Ui.Tutorial.TapToClose")
            ink: "#FFF8EC"
            wrap: true
            horizontalAlignment: Text.AlignHCenter
            anchors.left: cat.right
            anchors.right: bubble.right
            anchors.rightMargin: 8
            anchors.verticalCenter: cat.verticalCenter
        }
    }
}
