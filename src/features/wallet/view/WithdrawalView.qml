import QtQuick
import Style
import Ui

// Between the currency bar and the tabs.
ScreenItem {
    id: root
    required property ScrollElement scroll
    required property TextElement totalHardCurrency
    required property TextElement gameHardCurrency
    required property TextElement bonusHardCurrency
    required property ButtonElement bonusInfo
    required property ObjectElement bonusInfoWindow
    required property ButtonElement deposit
    required property ButtonElement tirnovaWalletUrl
    required property ButtonElement quelUrl
    required property ButtonElement voKexUrl
    ground: Theme.background

    UiScroll {
        element: root.scroll
        y: Theme.safeTop + 56
        width: parent.width
        height: parent.height - y - Theme.safeBottom - 60
        contentWidth: width
        contentHeight: column.height + 2 * Theme.margin
        Column {
            id: column
            x: (parent.width - width) / 2
            y: Theme.gap
            width: Math.min(root.width - 2 * Theme.margin, 440)
            spacing: Theme.margin

            Panel {
                width: parent.width
                height: gems.height + 2 * Theme.margin
                Column {
                    id: gems
                    x: Theme.margin
                    y: Theme.margin
                    width: parent.width - 2 * x
                    spacing: Theme.gap
                    Label {
                        text: Texts.find("Ui.Withdrawal.Total")
                        width: parent.width
                        horizontalAlignment: Text.AlignHCenter
                        ink: Theme.textSoft
                    }
                    Row {
                        anchors.horizontalCenter: parent.horizontalCenter
                        spacing: 6
                        Picture { name: "icons/hard"; width: 44; height: 44 }
                        Label { element: root.totalHardCurrency; size: Theme.huge; height: 44 }
                    }
                    ListRow {
                        icon: "icons/cat"
                        title: root.gameHardCurrency
                        note: Texts.find("Ui.Withdrawal.GameBalance")
                    }
                    ListRow {
                        icon: "icons/gift"
                        title: root.bonusHardCurrency
                        note: Texts.find("Ui.Withdrawal.Bonus")
                        IconButton { element: root.bonusInfo; icon: "icons/info"; width: 44; height: 44 }
                    }
                    UiObject {
                        element: root.bonusInfoWindow
                        width: parent.width
                        height: visible ? note.height : 0
                        Label {
                            id: note
                            text: Texts.find("Ui.Withdrawal.BonusInfo")
                            width: parent.width
                            wrap: true
                            size: Theme.small
                            ink: Theme.textSoft
                        }
                    }
                    PushButton {
                        element: root.deposit
                        text: Texts.find("Ui.Withdrawal.Convert")
                        width: Math.min(parent.width, 240)
                        anchors.horizontalCenter: parent.horizontalCenter
                    }
                }
            }
            SectionHeader { text: Texts.find("Ui.Withdrawal.Links") }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.gap
                LinkButton { element: root.tirnovaWalletUrl; text: Texts.find("Ui.Withdrawal.Wallet") }
                LinkButton { element: root.quelUrl; text: "QUEL" }
                LinkButton { element: root.voKexUrl; text: "VoKex" }
            }
        }
    }
}
