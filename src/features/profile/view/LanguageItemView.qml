import QtQuick
import Style
import Ui

// The language in use looks chosen and can't be pressed.
ViewItem {
    id: root
    required property ButtonElement buttonLanguage
    required property TextElement textButtonLanguage
    width: parent?.width ?? 0
    height: button.height

    UiButton {
        id: button
        element: root.buttonLanguage
        width: parent.width
        ListRow {
            title: root.textButtonLanguage
            color: root.buttonLanguage.interactable ? Theme.panelSoft : Theme.activeTab
            Picture {
                name: "icons/check"
                visible: !root.buttonLanguage.interactable
                width: 32
                height: 32
            }
        }
    }
}
