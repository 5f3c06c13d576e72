import QtQuick
import Style
import Ui

// The season's card: a grid of items, at the end of each line what it can be crafted into, and in the corner what the
// whole card brings.
ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ButtonElement bingoInfoButton
    required property ButtonElement inventoryButton
    required property ButtonElement lootboxesButton
    required property ButtonElement leaderboardButton
    required property TextElement theme
    required property ObjectElement bingoJackpot
    required property TextElement bingoJackpotPool
    required property TextElement bingoTimer
    required property ObjectElement bingoClosedContainer
    required property TextElement bingoClosedText
    required property ObjectElement nftCards
    required property ObjectElement rows
    required property ObjectElement columns
    required property ObjectElement card
    readonly property int line: 4  // between the cells
    readonly property real ceiling: jackpot.y + jackpot.height + 12
    readonly property int cell: Math.floor(Math.min((width - 16 - 4 * line) / 5, (foot.y - ceiling - 12 - 4 * line) / 5, 92))
    readonly property int grid: 4 * cell + 3 * line
    ground: Theme.background

    Item {
        id: header
        y: Theme.safeTop + 56
        width: parent.width
        height: Theme.touch + 4
        IconButton {
            element: root.bingoInfoButton
            icon: "icons/info"
            width: 46
            height: 46
            x: Theme.margin / 2
        }
        Ribbon {
            text: Texts.find("Ui.Content.Bingo")
            kind: "special"
            width: Math.min(220, parent.width - 2 * Theme.touch - 32)
            anchors.centerIn: parent
        }
        IconButton {
            element: root.closeButton
            icon: "icons/close"
            kind: "off"
            width: 46
            height: 46
            x: parent.width - width - Theme.margin / 2
        }
    }
    UiObject {
        id: jackpot
        element: root.bingoJackpot
        x: 8
        y: header.y + header.height + 4
        width: parent.width - 16
        height: 52
        Panel {
            anchors.fill: parent
            Label {
                element: root.theme
                x: 12
                width: parent.width - pool.width - 76 - Theme.gap
                height: 26
                size: Theme.body
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: Theme.small
                verticalAlignment: Text.AlignBottom
            }
            Row {
                x: 12
                y: 26
                spacing: 4
                Picture {
                    name: "icons/clock"
                    width: 18
                    height: 18
                }
                Label {
                    element: root.bingoTimer
                    size: Theme.small
                    ink: Theme.textSoft
                }
            }
            Row {
                id: pool
                x: parent.width - width - 64
                anchors.verticalCenter: parent.verticalCenter
                spacing: 4
                Picture {
                    name: "icons/hard"
                    width: 26
                    height: 26
                }
                Label {
                    element: root.bingoJackpotPool
                    size: Theme.title
                    width: Math.min(implicitWidth, jackpot.width / 4)
                    anchors.verticalCenter: parent.verticalCenter
                }
            }
        }
    }
    IconButton {
        element: root.leaderboardButton
        icon: "icons/tournament"
        width: 46
        height: 46
        x: parent.width - width - 14
        y: jackpot.y + 3
    }
    Item {
        id: board
        y: Math.round(root.ceiling + (foot.y - 12 - root.ceiling - height) * 0.4)
        width: root.grid + root.line + root.cell
        height: width
        anchors.horizontalCenter: parent.horizontalCenter
        UiObject {
            element: root.nftCards
            content: cells
            Grid {
                id: cells
                columns: 4
                spacing: root.line
                width: root.grid
            }
        }
        UiObject {
            element: root.rows
            content: rowButtons
            x: root.grid + root.line
            Column {
                id: rowButtons
                spacing: root.line
                width: root.cell
                height: root.grid
            }
        }
        UiObject {
            element: root.columns
            content: columnButtons
            y: root.grid + root.line
            Row {
                id: columnButtons
                spacing: root.line
                width: root.grid
                height: root.cell
            }
        }
        UiObject {
            element: root.card
            x: root.grid + root.line
            y: x
            width: root.cell
            height: root.cell
        }
    }
    UiObject {
        element: root.bingoClosedContainer
        width: parent.width - 2 * Theme.margin
        anchors.centerIn: parent
        Panel {
            width: parent.width
            height: closed.height + 2 * Theme.margin
            Column {
                id: closed
                x: Theme.margin
                y: Theme.margin
                width: parent.width - 2 * x
                spacing: Theme.margin
                Picture {
                    name: "bingo/closed"
                    width: 170
                    height: 150
                    anchors.horizontalCenter: parent.horizontalCenter
                }
                Sentence {
                    element: root.bingoClosedText
                    size: Theme.large
                }
            }
        }
    }
    Row {
        id: foot
        y: parent.height - height - Theme.safeBottom - Theme.gap
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.gap
        PushButton {
            element: root.inventoryButton
            kind: "calm"
            icon: "icons/cards"
            size: Theme.body
            text: Texts.find("Ui.Bingo.Inventory")
        }
        PushButton {
            element: root.lootboxesButton
            icon: "icons/capsule"
            size: Theme.body
            text: Texts.find("Ui.Bingo.Lootboxes")
        }
    }
}
