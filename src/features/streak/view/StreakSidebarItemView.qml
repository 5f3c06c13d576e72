import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ButtonElement button
    required property TextElement activeStreakDuration
    required property TextElement dayStreakDot
    width: 46
    height: 46

    IconButton {
        element: root.button
        icon: "icons/streak-off"
        text: root.activeStreakDuration
        width: 46
        height: 46
        Badge { element: root.dayStreakDot; text: root.dayStreakDot.text }
    }
}
