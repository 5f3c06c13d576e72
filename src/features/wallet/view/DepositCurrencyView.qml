import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement amountText
    required property TextElement balanceNameText
    width: parent?.width ?? 0
    height: row.height

    ListRow {
        id: row
        icon: "icons/hard"
        title: root.amountText
        note: Texts.find(root.balanceNameText.text)
    }
}
