import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ObjectElement days
    width: parent?.width ?? 0
    height: 76

    Rectangle {
        anchors.fill: parent
        radius: Theme.radiusSmall
        color: Theme.dark ? "#241D38" : "#3D5F86"
    }
    UiObject {
        element: root.days
        content: days
        anchors.centerIn: parent
        Row {
            id: days
            spacing: Math.min(14, (root.width - 12 - 7 * 34) / 6)
        }
    }
}
