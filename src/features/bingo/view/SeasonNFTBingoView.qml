import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement seasonText
    required property TextElement theme
    required property ObjectElement collection
    width: parent?.width ?? 300
    height: items.y + items.height

    Label {
        id: name
        element: root.theme
        size: Theme.large
        width: parent.width - season.width - Theme.gap
        wrap: true
    }
    Label {
        id: season
        element: root.seasonText
        size: Theme.small
        ink: Theme.textSoft
        x: parent.width - width
        anchors.baseline: name.baseline
    }
    UiObject {
        id: items
        element: root.collection
        content: flow
        y: name.height + 4
        Flow {
            id: flow
            spacing: 4
            width: root.width
        }
    }
}
