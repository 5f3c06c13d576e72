import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement icon
    required property TextElement titleKey
    required property ObjectElement switcher
    width: parent?.width ?? 0
    height: row.height

    ListRow {
        id: row
        icon: root.icon
        title: Texts.find(root.titleKey.text)
        UiObject {
            element: root.switcher
            anchors.verticalCenter: parent.verticalCenter
        }
    }
}
