import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement close
    required property ObjectElement headers
    required property ToggleElement referralsListToggle
    required property ToggleElement transactionsListToggle
    required property LongListElement referralsListTab
    required property LongListElement transactionsListTab
    required property ObjectElement nobody

    PopupFrame {
        id: frame
        title: Texts.find("Ui.Referrals.MyFriends")
        kind: "calm"
        close: root.close
        spacing: Theme.gap

        TabBar {
            id: headers
            element: root.headers
            width: parent.width
            Tab { element: root.referralsListToggle; text: Texts.find("Ui.Referrals.Friends") }
            Tab { element: root.transactionsListToggle; text: Texts.find("Ui.Referrals.Rewards") }
        }
        Item {
            width: parent.width
            height: Math.min(360, frame.room - headers.height - frame.spacing)
            UiLongList {
                element: root.referralsListTab
                anchors.fill: parent
                spacing: 4
            }
            UiLongList {
                element: root.transactionsListTab
                anchors.fill: parent
                spacing: 4
            }
            UiObject {
                element: root.nobody
                anchors.fill: parent
                Sentence {
                    text: Texts.find("Ui.Referrals.Nobody")
                    height: parent.height
                }
            }
        }
    }
}
