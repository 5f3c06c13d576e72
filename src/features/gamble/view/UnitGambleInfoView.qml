import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property LongListElement pageScroller
    required property ObjectElement pageScrollStepper

    PopupFrame {
        title: Texts.find("Ui.Content.UnitGamble")
        close: root.closeButton
        spacing: Theme.gap

        UiPages {
            element: root.pageScroller
            width: parent.width
            height: 320
        }
        UiObject {
            element: root.pageScrollStepper
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
