import QtQuick
import Ui
import Style

// The hangars stand inside the track's loop.
SceneItem {
    id: root
    required property ObjectElement defaultCollection
    required property ObjectElement gambleCollection
    required property ObjectElement inactiveGamble
    required property ButtonElement buyButton
    required property ImageElement buyButtonIcn
    required property ObjectElement bossCollection
    required property ObjectElement bossBattleCollection
    required property ObjectElement camera
    required property ObjectElement effects
    anchors.fill: parent

    // All that stands in these parts of an area, row by row and as large as there is room for, in as few rows as
    // that allows. A short last row stands in the middle.
    function arrange(area: Item, parts: var, largest = 0.25) {
        const hangars = parts.reduce((all, part) => all.concat(Array.from(part.visibleChildren)), [])
        if (!hangars.length)
            return
        let columns = 0
        let size = 0
        for (let tried = 1; tried <= hangars.length; ++tried) {
            const height = area.height / Math.ceil(hangars.length / tried)
            const room = Math.floor(Math.min(area.width / tried, height, root.width * largest))
            if (room >= size) {
                columns = tried
                size = room
            }
        }
        const rows = Math.ceil(hangars.length / columns)
        hangar.width = size
        for (const [i, place] of hangars.entries()) {
            const row = Math.floor(i / columns)
            const inThisRow = Math.min(columns, hangars.length - row * columns)
            place.width = size
            place.x = Math.round((area.width - inThisRow * size) / 2) + i % columns * size
            place.y = Math.round((area.height - rows * size) / 2) + row * size
        }
    }
    function arrangeAll() {
        arrange(board, [common, gamble, others])
        arrange(battle, [fighters], 0.34)
        arrange(bench, [reserve])
    }
    // Once for all that changes together.
    function arrangeLater() {
        Qt.callLater(arrangeAll) // qmllint disable
    }
    onWidthChanged: arrangeLater()
    onHeightChanged: arrangeLater()

    Item {
        id: board
        anchors.centerIn: parent
        anchors.verticalCenterOffset: -parent.width * 0.008
        width: parent.width * 0.76
        height: parent.width * 0.955

        UiObject {
            id: common
            element: root.defaultCollection
            anchors.fill: parent
            onVisibleChildrenChanged: root.arrangeLater()
        }
        UiObject {
            id: gamble
            element: root.gambleCollection
            anchors.fill: parent
            onVisibleChildrenChanged: root.arrangeLater()
        }
        Item {
            id: others
            anchors.fill: parent
            onVisibleChildrenChanged: root.arrangeLater()

            UiObject {
                element: root.inactiveGamble
                height: width
                Picture {
                    name: "hangars/gamble"
                    anchors.fill: parent
                    opacity: 0.5
                }
                Picture {
                    name: "icons/lock"
                    anchors.right: parent.right
                    anchors.bottom: parent.bottom
                    width: parent.width * 0.4
                    height: width
                }
            }
            UiButton {
                element: root.buyButton
                height: width
                UiImage {
                    element: root.buyButtonIcn
                    anchors.fill: parent
                    opacity: 0.6
                }
                Picture {
                    name: "icons/plus"
                    anchors.centerIn: parent
                    width: parent.width * 0.5
                    height: width
                }
            }
        }
    }
    // In a fight the boss has the upper half of the screen.
    Item {
        anchors.fill: parent
        transform: [
            Translate {
                x: -eye.x
                y: -eye.y
            },
            Scale {
                origin.x: root.width / 2
                origin.y: root.height / 2
                xScale: eye.scale
                yScale: eye.scale
            }
        ]

        UiObject {
            id: eye
            element: root.camera
        }
        Item {
            id: battle
            x: parent.width * 0.03
            y: parent.height * 0.45
            width: parent.width * 0.94
            height: parent.height * 0.18

            UiObject {
                id: fighters
                element: root.bossBattleCollection
                anchors.fill: parent
                onVisibleChildrenChanged: root.arrangeLater()
            }
        }
        Item {
            id: bench
            x: battle.x
            y: parent.height * 0.64
            width: battle.width
            height: parent.height - y - Theme.safeBottom - 10

            UiObject {
                id: reserve
                element: root.bossCollection
                anchors.fill: parent
                onVisibleChildrenChanged: root.arrangeLater()
            }
        }
    }
    UiObject {
        element: root.effects
        content: hangar
        anchors.fill: parent

        // As large as the hangars are now, for effects that fit them.
        Item {
            id: hangar
            height: width
        }
    }
}
