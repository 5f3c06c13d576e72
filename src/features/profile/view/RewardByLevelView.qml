import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement sprite
    required property TextElement count
    required property TextElement name
    width: parent ? parent.width : 300
    height: row.height

    ListRow {
        id: row
        icon: root.sprite
        title: root.name
        Label {
            element: root.count
            size: Theme.title
            ink: Theme.textAccent
        }
    }
}
