import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement press
    required property ImageElement icon
    required property TextElement titleKey
    required property TextElement value
    required property TextElement notification
    width: parent?.width ?? 0
    height: button.height

    UiButton {
        id: button
        element: root.press
        width: parent.width
        implicitHeight: row.height
        ListRow {
            id: row
            icon: root.icon
            title: Texts.find(root.titleKey.text)
            Label {
                element: root.value
                ink: Theme.textAccent
                width: Math.min(implicitWidth, root.width * 0.42)
                wrap: true
                horizontalAlignment: Text.AlignRight
                anchors.verticalCenter: parent.verticalCenter
            }
            Picture {
                visible: root.press.interactable
                name: "icons/arrow"
                width: 20
                height: 20
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        Badge {
            element: root.notification
            text: root.notification.text
        }
    }
}
