import QtQuick
import Style
import Ui

// A capsule bursts, and what was in it comes out into the light. Everything follows the game's animator, so that a
// tap speeds up all of it.
ScreenItem {
    id: root
    required property ButtonElement continueButton
    required property AnimationElement animator
    required property SkeletonElement lootboxAnimation
    required property ObjectElement lootboxRewardView
    required property ObjectElement lootboxJackpotView
    required property ObjectElement lootboxBingoNftCardView
    required property TextElement bingoAmountText
    required property ObjectElement allRewards
    required property ObjectElement startPositionContainer
    required property ObjectElement endPositionContainer
    required property ButtonElement allRewardsContinueButton
    required property ObjectElement fxContainer

    readonly property string step: animator.state
    readonly property real progress: animator.progress

    UiButton {
        element: root.continueButton
        anchors.fill: parent
    }
    LootboxStage {
        id: stage
        anchors.fill: parent
        lootbox: root.lootboxAnimation
        mouth: root.startPositionContainer
        dropped: root.step === "Empty" ? 0 : root.step === "LootboxDrop" ? root.progress : 1
        opened: root.step === "Empty" || root.step === "LootboxDrop" ? 0 : root.step === "LootboxOpening" ? root.progress : 1
        cleared: root.step === "AllRewardsAppearance" ? root.progress : 0
        waits: root.step === "LootboxDrop" && root.progress === 1
    }
    LootboxLight {
        animator: root.animator
        comes: "RewardAppearance"
        goes: "RewardDisappeare"
        width: panel.width
        height: panel.height
        UiObject {
            id: panel
            element: root.lootboxRewardView
        }
    }
    LootboxLight {
        animator: root.animator
        comes: "JackpotAppearance"
        goes: "JackpotDisappeare"
        soon: 0.2
        width: reel.width
        height: reel.height
        UiObject {
            id: reel
            element: root.lootboxJackpotView
        }
    }
    LootboxLight {
        animator: root.animator
        comes: "ShowCardBackNft"
        stays: "ShowCardNft"
        goes: "HideCardNft"
        width: 230
        height: 290
        UiObject {
            element: root.lootboxBingoNftCardView
            anchors.fill: parent
        }
        Plate {
            visible: root.step !== "ShowCardBackNft"
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height - height
            width: amount.implicitWidth + 32
            height: 44
            Label {
                id: amount
                element: root.bingoAmountText
                anchors.centerIn: parent
                size: Theme.title
                font.weight: Font.Black
                ink: Theme.buttons.main.text
            }
        }
    }
    LootboxTapHint {
        visible: root.progress === 1 && stage.cleared === 0 && root.step !== "LootboxOpening"
        text: Texts.find(stage.waits ? "Ui.Lootbox.TapToOpen" : "Ui.Lootbox.TapToGoOn")
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - Theme.safeBottom - height - 12
    }

    Ribbon {
        id: title
        text: Texts.find("Ui.Lootbox.AllRewards")
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.safeTop + 24
        scale: stage.cleared
        visible: stage.cleared > 0
    }
    UiObject {
        id: items
        readonly property real highest: title.y + title.height + 14
        readonly property real room: collect.y - highest - 14
        readonly property int count: Math.max(1, rows.visibleChildren.length)
        readonly property real cardWidth: 100
        readonly property real cardHeight: 122
        function largest(columns: int): real {
            return Math.min(1.4, (root.width - 20) / columns / cardWidth, room / Math.ceil(count / columns) / cardHeight);
        }
        // Those that leave the cards largest.
        readonly property int columns: {
            let best = 1;
            for (let i = 2; i <= count; ++i) {
                if (largest(i) >= largest(best))
                    best = i;
            }
            return best;
        }
        element: root.allRewards
        content: rows
        width: rows.width
        height: rows.height
        x: (root.width - width) / 2
        y: highest + (room - height) / 2
        scale: largest(columns)
        Flow {
            id: rows
            width: items.columns * items.cardWidth - spacing
            spacing: 6
        }
    }
    PushButton {
        id: collect
        element: root.allRewardsContinueButton
        text: Texts.find("Ui.Button.Collect")
        width: 200
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - Theme.safeBottom - height - 24
    }
    UiObject {
        element: root.endPositionContainer
        x: parent.width / 2
        y: -60
    }
    UiObject {
        element: root.fxContainer
        anchors.fill: parent
    }
}
