import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ScrollElement scroll
    required property ObjectElement rows
    required property ObjectElement place
    required property TextElement earningPerSec
    required property TextElement totalEarning
    required property ObjectElement activeBonusesCollection
    anchors.fill: parent

    component Amount: Panel {
        id: amount
        property string title
        property TextElement value
        property string unit: ""
        width: (parent.width - Theme.gap) / 2
        height: 84
        radius: Theme.radiusSmall
        Label {
            text: amount.title
            width: parent.width - 16
            horizontalAlignment: Text.AlignHCenter
            size: Theme.small
            ink: Theme.textSoft
            x: 8
            y: 12
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            y: 38
            spacing: 4
            Picture { id: coin; name: "icons/coin"; width: amount.width < 160 ? 22 : 30; height: 30 }
            Label {
                element: amount.value
                size: Theme.title
                width: Math.min(implicitWidth, amount.width - 16 - coin.width - unit.width - 2 * parent.spacing)
                height: 30
            }
            Label { id: unit; text: amount.unit; size: Theme.body; height: 30 }
        }
    }

    UiScroll {
        element: root.scroll
        anchors.fill: parent
        Column {
            x: Theme.gap
            width: root.width - 2 * x
            spacing: Theme.gap
            bottomPadding: Theme.margin + Theme.safeBottom
            Row {
                width: parent.width
                spacing: Theme.gap
                Amount {
                    title: Texts.find("Ui.Career.Earning")
                    value: root.earningPerSec
                    unit: Texts.find("Ui.Shop.EarningsPerSec")
                }
                Amount {
                    title: Texts.find("Ui.Career.TotalEarning")
                    value: root.totalEarning
                }
            }
            UiObject {
                element: root.rows
                content: rows
                width: parent.width
                Column { id: rows; width: parent.width; spacing: Theme.gap }
            }
            UiObject {
                element: root.place
                content: place
                width: parent.width
                Column { id: place; width: parent.width; spacing: Theme.gap }
            }
            Panel {
                width: parent.width
                height: bonuses.height + 24
                Column {
                    id: bonuses
                    x: Theme.margin
                    y: 12
                    width: parent.width - 2 * x
                    spacing: 4
                    SectionHeader { text: Texts.find("Ui.Career.Bonuses") }
                    UiObject {
                        element: root.activeBonusesCollection
                        content: list
                        width: parent.width
                        Column { id: list; width: parent.width; spacing: 4 }
                    }
                }
            }
        }
    }
}
