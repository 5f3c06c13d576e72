import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement lootboxIcon
    required property TextElement chanceText
    required property TextElement nameText
    width: parent?.width ?? 0
    height: row.height

    ListRow {
        id: row
        icon: root.lootboxIcon
        title: root.nameText

        Label {
            element: root.chanceText
            size: Theme.large
            ink: Theme.textAccent
        }
    }
}
