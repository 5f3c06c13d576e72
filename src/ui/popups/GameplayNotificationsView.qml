import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement notificationText
    required property ObjectElement home
    anchors.fill: parent

    UiObject { id: home; element: root.home }
    // On the home screen it lies between the purses and the hangars, where a player looks for a cat's twin.
    Toast {
        readonly property real hangars: root.height / 2 - root.width * 0.486
        text: root.notificationText
        y: home.visible ? Math.max(Theme.safeTop + 46, hangars - height) : usualY
    }
}
