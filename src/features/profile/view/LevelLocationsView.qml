import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ObjectElement collection
    required property ButtonElement closeButton
    required property ScrollElement verticalScrollRectView
    ground: Theme.background // below the sky, so that it comes and goes as a page

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Theme.dark ? "#2A2340" : "#7FB9E6" }
            GradientStop { position: 1; color: Theme.dark ? "#4D4378" : "#D6ECF7" }
        }
    }
    UiScroll {
        element: root.verticalScrollRectView
        anchors.fill: parent
        contentWidth: width
        contentHeight: islands.height

        // The element itself, so that the game can ask how high all islands are before the first frame.
        Column {
            id: islands
            width: root.width
            topPadding: Theme.safeTop + 70
            bottomPadding: Theme.safeBottom + 30
            Component.onCompleted: root.collection.item = islands
        }
    }
    Ribbon {
        text: Texts.find("Ui.LevelLocations.Title")
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.safeTop + 8
        width: Math.min(240, parent.width - 120)
    }
    IconButton {
        element: root.closeButton
        icon: "icons/close"
        kind: "off"
        width: 46
        height: 46
        x: parent.width - width - 8
        y: Theme.safeTop + 8
    }
}
