import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ImageElement currentUnitImage
    required property TextElement currentUnitName
    required property TextElement currentUnitLevel
    required property ImageElement newUnitImage
    required property TextElement newUnitName
    required property TextElement newUnitLevel
    required property ObjectElement freeButton
    required property ObjectElement adButton
    required property ObjectElement nuvelButton
    required property ObjectElement freeByOfferButton

    component Cat: Card {
        id: cat
        property TextElement name: null
        property TextElement level: null
        Sentence {
            element: cat.name
            size: Theme.small
        }
        Label {
            element: cat.level
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            size: Theme.small
            ink: Theme.textSoft
        }
    }

    PopupFrame {
        title: Texts.find("Ui.FreeUpgrade.Title")
        close: root.close

        Sentence { text: Texts.find("Ui.FreeUpgrade.Text") }
        Row {
            id: cats
            readonly property real place: (width - arrow.width - 2 * spacing) / 2
            readonly property real tallest: Math.max(current.implicitHeight, better.implicitHeight)
            width: parent.width
            spacing: 4
            Cat {
                id: current
                width: cats.place
                height: cats.tallest
                picture: root.currentUnitImage
                name: root.currentUnitName
                level: root.currentUnitLevel
            }
            Picture {
                id: arrow
                name: "icons/up"
                rotation: 90
                width: 24
                height: 24
                anchors.verticalCenter: parent.verticalCenter
            }
            Cat {
                id: better
                width: cats.place
                height: cats.tallest
                picture: root.newUnitImage
                name: root.newUnitName
                level: root.newUnitLevel
            }
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            UiObject { element: root.freeButton }
            UiObject { element: root.adButton }
            UiObject { element: root.nuvelButton }
            UiObject { element: root.freeByOfferButton }
        }
    }
}
