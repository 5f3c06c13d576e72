import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement icon
    required property TextElement value
    width: parent?.width ?? 0
    height: row.height

    RewardRow { id: row; icon: root.icon; text: root.value }
}
