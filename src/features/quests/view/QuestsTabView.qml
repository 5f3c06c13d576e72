import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ScrollElement scrollQuests
    required property TextElement questCommonTimer
    required property ObjectElement allDone
    required property ObjectElement questsPremium
    required property ObjectElement questCommon
    required property ObjectElement referrals
    required property ObjectElement referalLock
    required property TextElement referralCode
    required property ButtonElement copyButton
    required property ButtonElement transactionsButton
    anchors.fill: parent

    UiScroll {
        element: root.scrollQuests
        anchors.fill: parent
        Column {
            x: Theme.gap
            width: root.width - 2 * x
            spacing: Theme.gap
            bottomPadding: Theme.gap

            Label {
                element: root.questCommonTimer
                width: parent.width
                size: Theme.small
                ink: Theme.textSoft
                horizontalAlignment: Text.AlignHCenter
            }
            UiObject {
                element: root.questsPremium
                content: premium
                width: parent.width
                Column { id: premium; width: parent.width; spacing: Theme.gap }
            }
            UiObject {
                element: root.questCommon
                content: common
                width: parent.width
                Column { id: common; width: parent.width; spacing: Theme.gap }
            }
            AllDone {
                element: root.allDone
                text: Texts.find("Ui.Quests.AllDone")
                width: parent.width
            }
            SectionHeader { text: Texts.find("Ui.Quests.Friends") }
            UiObject {
                element: root.referrals
                width: parent.width
                Column {
                    width: parent.width
                    spacing: Theme.gap
                    Sentence { text: Texts.find("Ui.Quests.FriendsNote") }
                    Label {
                        element: root.referralCode
                        width: parent.width
                        size: Theme.title
                        ink: Theme.textAccent
                        horizontalAlignment: Text.AlignHCenter
                    }
                    Row {
                        width: parent.width
                        spacing: Theme.gap
                        PushButton {
                            element: root.copyButton
                            text: Texts.find("Ui.Quests.CopyCode")
                            size: Theme.body
                            width: (parent.width - parent.spacing) / 2
                        }
                        PushButton {
                            element: root.transactionsButton
                            kind: "calm"
                            text: Texts.find("Ui.Referrals.MyFriends")
                            size: Theme.body
                            width: (parent.width - parent.spacing) / 2
                        }
                    }
                }
            }
            UiObject {
                element: root.referalLock
                width: parent.width
                Row {
                    width: parent.width
                    spacing: Theme.gap
                    Picture { id: lock; name: "icons/lock"; width: 28; height: 28; anchors.verticalCenter: parent.verticalCenter }
                    Label {
                        text: Texts.find("Ui.Quests.FriendsLocked")
                        width: parent.width - lock.width - parent.spacing
                        wrap: true
                        ink: Theme.textSoft
                    }
                }
            }
        }
    }
}
