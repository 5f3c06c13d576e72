import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement ribbonColor
    required property TextElement statusRibbonText
    required property ImageElement statusIcon
    required property ObjectElement look
    required property ButtonElement button
    required property TextElement buttonText
    required property TextElement stateKey
    required property ScrollElement scroll
    required property ObjectElement collectionView
    required property TextElement membershipInfoText
    required property ButtonElement close

    PopupFrame {
        id: frame
        close: root.close
        spacing: Theme.gap

        Grid {
            id: head
            readonly property bool isLow: root.height < 600  // where the rows need the room
            width: parent.width
            columns: isLow ? 2 : 1
            horizontalItemAlignment: Grid.AlignHCenter
            verticalItemAlignment: Grid.AlignVCenter
            spacing: Theme.gap
            UiObject {
                id: look
                element: root.look
                width: head.isLow ? 64 : 120
                height: head.isLow ? 64 : 84  // the wings leave the rest of their picture empty
                Icon { show: root.statusIcon; anchors.centerIn: parent; width: look.width; height: width }
            }
            MembershipName {
                ribbonColor: root.ribbonColor
                text: root.statusRibbonText.text
                width: head.width - (head.isLow ? look.width + head.spacing : 0)
                height: 34
            }
        }
        Sentence {
            id: info
            element: root.membershipInfoText
        }
        UiScroll {
            element: root.scroll
            width: parent.width
            height: Math.min(rows.height, frame.room - head.height - info.height - buy.height - 3 * frame.spacing)
            contentWidth: width
            contentHeight: rows.height
            UiObject {
                element: root.collectionView
                content: rows
                width: parent.width
                height: rows.height
                Column { id: rows; width: parent.width; spacing: 6 }
            }
        }
        MembershipButton {
            id: buy
            button: root.button
            buttonText: root.buttonText
            stateKey: root.stateKey
            width: Math.min(parent.width, 200)
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
