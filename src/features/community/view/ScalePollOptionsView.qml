import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property TextElement pollText
    required property TextElement timeText
    required property LongListElement scalePollOptionCollection
    required property ObjectElement pageScrollStepper
    required property ButtonElement chooseButton

    PopupFrame {
        title: Texts.find("Ui.Polls.Title")
        kind: "calm"
        close: root.close
        spacing: Theme.gap

        Sentence {
            element: root.pollText
            size: Theme.large
        }
        Label {
            element: root.timeText
            width: parent.width
            size: Theme.small
            ink: Theme.textSoft
            horizontalAlignment: Text.AlignHCenter
        }
        UiPages {
            element: root.scalePollOptionCollection
            width: parent.width
            height: 210
        }
        UiObject {
            element: root.pageScrollStepper
            anchors.horizontalCenter: parent.horizontalCenter
        }
        PushButton {
            element: root.chooseButton
            text: Texts.find("Ui.Polls.Choose")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
