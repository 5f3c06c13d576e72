import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ImageElement playerUnit
    required property ImageElement opponentUnit
    required property ButtonElement closeButton
    required property ButtonElement startButton
    required property TextElement playerName
    required property TextElement opponentName
    required property TextElement playerLevel
    required property TextElement opponentLevel
    required property ObjectElement playerFirstDiceFxViews
    required property ObjectElement playerSecondDiceFxViews
    required property ObjectElement playerThirdDiceFxViews
    required property ObjectElement opponentFirstDiceFxViews
    required property ObjectElement opponentSecondDiceFxViews
    required property TextElement playerResultText
    required property TextElement opponentResultText
    required property ImageElement fullFieldGlowImage
    required property ImageElement topFieldGlowImage
    required property ImageElement bottomFieldGlowImage
    ground: Theme.background

    // Who plays: his cat, his name and his level.
    component Player: Item {
        id: player
        property ImageElement unit
        property TextElement name
        property TextElement level
        property bool isRival: false
        width: Math.min(parent.width - 2 * Theme.margin, 400)
        height: cat.height
        anchors.horizontalCenter: parent.horizontalCenter

        Rectangle {
            x: player.isRival ? 0 : cat.width * 0.6
            width: parent.width - cat.width * 0.6
            height: 56
            anchors.verticalCenter: parent.verticalCenter
            radius: Theme.radiusSmall
            color: Theme.panel
            border.color: Theme.panelBorder
            border.width: 2
        }
        Column {
            x: player.isRival ? Theme.margin : cat.width + Theme.gap
            width: parent.width - cat.width - Theme.gap - Theme.margin
            anchors.verticalCenter: parent.verticalCenter
            PlayerName {
                element: player.name
                width: parent.width
                size: Theme.large
                elide: Text.ElideRight
            }
            Row {
                spacing: 4
                Label {
                    text: Texts.find("Ui.Level")
                    size: Theme.small
                    ink: Theme.textSoft
                }
                Label {
                    element: player.level
                    size: Theme.small
                    ink: Theme.textSoft
                }
            }
        }
        UiImage {
            id: cat
            element: player.unit
            x: player.isRival ? parent.width - width : 0
            width: Math.min(110, (player.parent?.height ?? 0) * 0.16)
            height: width
        }
    }
    component Glow: UiObject {
        id: glow
        width: (parent?.width ?? 0) - 2 * x
        height: (parent?.height ?? 0) / 2 - x
        Rectangle {
            anchors.fill: parent
            radius: 18
            color: (glow.element as ImageElement).tint
        }
    }
    component Throw: Row {
        x: 22
        spacing: 12
        scale: Math.min((parent?.height ?? 0) / 210, ((parent?.width ?? 0) - 122) / 192)
        transformOrigin: Item.Left
    }
    component Sum: Rectangle {
        property TextElement result
        x: (parent?.width ?? 0) - width - 14
        width: 64
        height: 64
        radius: 32
        color: "#40241A2B"
        Label {
            element: parent.result
            anchors.fill: parent
            horizontalAlignment: Text.AlignHCenter
            size: Theme.huge
            ink: "#FFFFFF"
        }
    }

    Picture {
        name: "effects/rays"
        anchors.centerIn: table
        width: Math.max(root.width, root.height) * 1.1
        height: width
        opacity: 0.6
    }
    Ribbon {
        id: title
        text: Texts.find("Ui.Content.UnitGamble")
        width: 220
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.horizontalCenterOffset: Math.min(0, (parent.width - 350) / 2)  // beside the cross
        y: Theme.safeTop + Theme.margin
    }
    Player {
        id: opponent
        unit: root.opponentUnit
        name: root.opponentName
        level: root.opponentLevel
        isRival: true
        anchors.bottom: table.top
        anchors.bottomMargin: -6
    }
    Rectangle {
        id: table
        readonly property real half: height / 2
        anchors.horizontalCenter: parent.horizontalCenter
        y: (title.y + title.height + opponent.height + parent.height - Theme.safeBottom - 72 - player.height - height) / 2
        width: Math.min(parent.width - 2 * Theme.margin, 400)
        height: Math.min(width, parent.height - Theme.safeTop - Theme.safeBottom - 2 * player.height - title.height - 100)
        radius: 26
        color: "#4F9A76"
        border.color: "#B87A45"
        border.width: 8

        Rectangle {
            anchors.centerIn: parent
            width: parent.width - 40
            height: 3
            radius: 2
            color: "#FFFFFF"
            opacity: 0.35
        }
        Glow {
            element: root.topFieldGlowImage
            x: table.border.width
            y: x
        }
        Glow {
            element: root.bottomFieldGlowImage
            x: table.border.width
            y: table.half
        }
        Glow {
            element: root.fullFieldGlowImage
            x: table.border.width
            y: x
            height: table.height - 2 * x
        }
        Throw {
            y: (table.half - height) / 2 + 2
            UiObject { element: root.opponentFirstDiceFxViews }
            UiObject { element: root.opponentSecondDiceFxViews }
        }
        Throw {
            y: table.half + (table.half - height) / 2 - 2
            UiObject { element: root.playerFirstDiceFxViews }
            UiObject { element: root.playerSecondDiceFxViews }
            UiObject { element: root.playerThirdDiceFxViews }
        }
        Sum {
            result: root.opponentResultText
            y: (table.half - height) / 2 + 2
        }
        Sum {
            result: root.playerResultText
            y: table.half + (table.half - height) / 2 - 2
        }
    }
    Player {
        id: player
        unit: root.playerUnit
        name: root.playerName
        level: root.playerLevel
        anchors.top: table.bottom
        anchors.topMargin: 2
    }
    PushButton {
        element: root.startButton
        text: Texts.find("Ui.UnitGamble.Start")
        icon: "icons/dice"
        width: 200
        anchors.horizontalCenter: parent.horizontalCenter
        y: parent.height - height - Theme.safeBottom - Theme.margin
    }
    IconButton {
        element: root.closeButton
        icon: "icons/close"
        kind: "off"
        x: parent.width - width - Theme.gap
        y: Theme.safeTop + Theme.gap
    }
}
