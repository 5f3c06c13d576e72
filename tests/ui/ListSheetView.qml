import QtQuick
import Style
import Ui

// Pages with their dots, and cards side by side.
ViewItem {
    id: root
    required property LongListElement pages
    required property ObjectElement stepper
    required property LongListElement cards
    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: Theme.background
    }
    Panel {
        x: Theme.margin
        y: Theme.margin
        width: parent.width - 2 * x
        height: 250

        UiPages {
            element: root.pages
            x: 10
            y: 10
            width: parent.width - 20
            height: 170
        }
        UiObject {
            element: root.stepper
            y: 190
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
    UiLongList {
        element: root.cards
        x: Theme.margin
        y: 282
        width: parent.width - 2 * x
        height: parent.height - y
        columns: 2
        spacing: Theme.gap
    }
}
