import QtQuick
import Ui

ViewItem {
    id: root
    required property TextElement number
    width: cells.width
    height: 54

    Row {
        id: cells
        y: 3
        spacing: 4
        JackpotSlotTextElement { sign: root.number.text.charAt(0); ink: root.number.tint }
        JackpotSlotTextElement { sign: root.number.text.charAt(1); ink: root.number.tint }
        JackpotSlotTextElement { sign: root.number.text.charAt(2); ink: root.number.tint }
        JackpotSlotTextElement { sign: root.number.text.charAt(3); ink: root.number.tint }
        JackpotSlotTextElement { sign: root.number.text.charAt(4); ink: root.number.tint }
    }
}
