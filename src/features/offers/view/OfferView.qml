import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ObjectElement oneItemContainer
    required property ObjectElement manyItemsContainer
    required property ObjectElement offerOneItemCollectionView
    required property ObjectElement offerManyItemsCollectionView
    required property ImageElement headerImage
    required property TextElement offerName
    required property TextElement descriptionText
    required property TextElement price
    required property TextElement oldPrice
    required property TextElement discount
    required property TextElement timerText
    required property ObjectElement timer
    required property ButtonElement buyButton
    required property ButtonElement closeButton
    required property ObjectElement alert
    required property ButtonElement missoutAcceptButton
    required property ButtonElement missoutCancelButton
    required property ObjectElement content
    required property ButtonElement backgroundButton

    UiButton {
        element: root.backgroundButton
        anchors.fill: parent
    }
    PopupFrame {
        element: root.content
        title: root.offerName
        kind: "special"
        close: root.closeButton
        spacing: 12

        Item {
            width: parent.width
            height: Math.min(132, root.height * 0.22)
            Picture {
                name: "effects/rays"
                anchors.centerIn: parent
                width: parent.height * 1.5
                height: width
            }
            Icon {
                show: root.headerImage
                anchors.fill: parent
            }
            Badge {
                element: root.discount
                text: root.discount.text
                x: parent.width - width
                y: 0
            }
        }
        UiObject {
            element: root.timer
            anchors.horizontalCenter: parent.horizontalCenter
            Row {
                spacing: 6
                Picture { name: "icons/clock"; width: 22; height: 22 }
                Label { text: Texts.find("Ui.Offer.TimeLeft") }
                Label { element: root.timerText; ink: Theme.textAccent }
            }
        }
        UiObject {
            element: root.oneItemContainer
            width: parent.width
            UiObject {
                element: root.offerOneItemCollectionView
                content: one
                width: parent.width
                Column { id: one; width: parent.width }
            }
        }
        UiObject {
            element: root.manyItemsContainer
            width: parent.width
            UiObject {
                element: root.offerManyItemsCollectionView
                content: many
                width: parent.width
                Column { id: many; width: parent.width; spacing: 6 }
            }
        }
        Sentence {
            element: root.descriptionText
            ink: Theme.textSoft
        }
        Column {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: 2
            Label {
                element: root.oldPrice
                anchors.horizontalCenter: parent.horizontalCenter
                font.strikeout: true
                ink: Theme.textSoft
            }
            PushButton {
                element: root.buyButton
                kind: "buy"
                text: root.price
                width: 190
                wrap: false
            }
        }
    }
    UiObject {
        element: root.alert
        anchors.fill: parent
        PopupFrame {
            title: Texts.find("Ui.Offer.MissOut.Title")
            kind: "danger"
            Sentence {
                text: Texts.find("Ui.Offer.MissOut.Text")
                size: Theme.large
            }
            PushButton {
                element: root.missoutCancelButton
                text: Texts.find("Ui.Offer.MissOut.Keep")
                width: parent.width
            }
            PushButton {
                element: root.missoutAcceptButton
                kind: "calm"
                text: Texts.find("Ui.Offer.MissOut.GiveUp")
                width: parent.width
            }
        }
    }
}
