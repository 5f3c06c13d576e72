import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property LongListElement newsCollection
    required property ObjectElement pageScrollStepper
    required property ObjectElement noNews

    PopupFrame {
        id: frame
        title: Texts.find("Ui.News.Title")
        kind: "calm"
        close: root.closeButton
        spacing: Theme.gap

        Item {
            width: parent.width
            height: Math.min(420, frame.room - dots.height - frame.spacing)
            UiPages {
                element: root.newsCollection
                anchors.fill: parent
            }
            UiObject {
                element: root.noNews
                anchors.fill: parent
                Sentence {
                    text: Texts.find("Ui.News.Empty")
                    height: parent.height
                }
            }
        }
        UiObject {
            id: dots
            element: root.pageScrollStepper
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
