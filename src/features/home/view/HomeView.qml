import QtQuick
import Ui
import Style

// Above the track stand the income and what a player looks at now and then, below it what is needed all the time.
SceneItem {
    id: root
    required property ScrollElement topButtons
    required property TextElement coinIncomeText
    required property ButtonElement analyticsButton
    required property ObjectElement streakSidebarView
    required property ButtonElement loginOfferButton
    required property ButtonElement referralButton
    required property ButtonElement freeSpinButton
    required property ButtonElement dropDownButton
    required property ButtonElement closeDropDownButton
    required property ObjectElement dropDownContainer
    required property ButtonElement bingoButton
    required property ButtonElement cardsButton
    required property ButtonElement spinButton
    required property ButtonElement dropdownLootboxButton
    required property ObjectElement sidebar
    required property ObjectElement coachPlatform
    required property ButtonElement speedBonusButton
    required property TextElement speedBonusText
    required property ObjectElement fastBuyButton
    required property ObjectElement trashbin
    required property ParticlesElement smokeExplode
    required property ObjectElement sky
    required property ButtonElement unitShopButton
    required property ButtonElement lootboxButton
    required property TextElement spinNotification
    required property TextElement dropdownTabNotification
    required property TextElement arsenalNotification
    required property TextElement speedBonusNotification
    required property TextElement unitShopNotification
    required property TextElement lootboxNotification
    anchors.fill: parent

    component FeatureButton: IconButton {
        hasLock: true
        width: 46
        height: 46
    }

    // Takes several rows where there is sky enough above the road. On a short screen the finger moves the only one.
    UiScroll {
        id: top
        readonly property real roadStart: root.height / 2 - root.width * (1607 - 960) / 1080
        readonly property bool hasRows: roadStart - y - buttons.y > 110
        element: root.topButtons
        x: 6
        y: Theme.safeTop + 46
        width: root.width - x - 60
        height: buttons.y + (buttons.height + 11) * buttons.scale  // with the texts below the buttons
        contentWidth: buttons.implicitWidth * buttons.scale
        contentHeight: height
        Flow {
            id: buttons
            y: 8
            // Two at most: a third row would lie on the road.
            readonly property real secondRow: offers.width + spacing + medal.width
                                              + (friends.visible ? spacing + friends.width : 0)
            width: top.hasRows ? Math.max(top.width, secondRow) : 10000
            spacing: 5
            scale: Math.max(0.8, Math.min(1, top.width / implicitWidth))
            transformOrigin: Item.TopLeft
            Item {
                width: chip.width
                height: top.hasRows ? 57 : 46  // the second row leaves the texts below the first one free
                Rectangle {
                    id: chip
                    width: 74  // it only grows, or the buttons beside it would move
                    height: 28
                    radius: 14
                    color: Theme.panel
                    y: 9
                    Row {
                        id: income
                        anchors.centerIn: parent
                        onWidthChanged: chip.width = Math.max(chip.width, width + 16)
                        Label { text: "+"; size: Theme.small; ink: Theme.textGood }
                        Label { element: root.coinIncomeText; size: Theme.small; ink: Theme.textGood }
                        Label { text: Texts.find("Ui.Shop.EarningsPerSec"); size: Theme.small; ink: Theme.textGood }
                    }
                }
            }
            // Without its button it leaves no gap.
            UiObject { element: root.streakSidebarView; width: visibleChildren.length > 0 ? implicitWidth : 0 }
            FeatureButton {
                element: root.loginOfferButton
                kind: "special"
                icon: "icons/user"
                Picture {
                    name: "icons/plus"
                    width: 20
                    height: 20
                    anchors.right: parent.right
                    anchors.bottom: parent.bottom
                }
            }
            FeatureButton {
                element: root.freeSpinButton
                icon: "icons/spin"
                Badge { element: root.spinNotification; text: root.spinNotification.text }
            }
            UiObject { id: offers; element: root.sidebar }
            FeatureButton { id: friends; element: root.referralButton; kind: "special"; icon: "icons/friends" }
            FeatureButton { id: medal; element: root.analyticsButton; icon: "icons/medal" }
        }
    }

    Column {
        x: parent.width - width - 8
        y: Theme.safeTop + 52
        spacing: 5
        IconButton {
            element: root.dropDownButton
            icon: "icons/arrow"
            width: 44
            height: 44
            Badge { element: root.dropdownTabNotification; text: root.dropdownTabNotification.text }
        }
        IconButton {
            element: root.closeDropDownButton
            icon: "icons/close"
            width: 44
            height: 44
        }
        UiObject {
            element: root.dropDownContainer
            Column {
                spacing: 5
                FeatureButton { element: root.bingoButton; icon: "icons/bingo" }
                FeatureButton {
                    element: root.cardsButton
                    icon: "icons/cards"
                    Badge { element: root.arsenalNotification; text: root.arsenalNotification.text }
                }
                FeatureButton { element: root.spinButton; icon: "icons/spin" }
                FeatureButton { element: root.dropdownLootboxButton; kind: "special"; icon: "icons/capsule" }
            }
        }
    }

    Row {
        id: actions
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: parent.bottom
        anchors.bottomMargin: Theme.safeBottom + 64
        height: 50
        spacing: 6
        scale: Math.min(1, (root.width - 8) / width)
        transformOrigin: Item.Bottom
        UiObject { element: root.coachPlatform }
        FeatureButton {
            element: root.speedBonusButton
            kind: "main"
            icon: "icons/speed"
            text: root.speedBonusText
            textOverlap: 17  // stays clear of the tab bar
            z: 1
            width: 50
            height: 50
            Badge { element: root.speedBonusNotification; text: root.speedBonusNotification.text }
        }
        UiObject { element: root.fastBuyButton }
        UiObject {
            id: bin
            // On short screens the buttons lie over the road, where cats are dropped. The tab bar is gone meanwhile.
            readonly property real roadEnd: root.height / 2 + root.width * (1607 - 960) / 1080
            element: root.trashbin
            y: Math.min(56, Math.max(0, roadEnd + 40 - actions.y))
            Rectangle {
                width: 124
                height: 50
                radius: Theme.radiusSmall
                color: Theme.buttons.danger.face
                border.color: Theme.buttons.danger.edge
                border.width: 2
                Picture {
                    name: "boxes/bin-open"
                    height: 44
                    width: 44
                    anchors.centerIn: parent
                }
            }
        }
        FeatureButton {
            element: root.unitShopButton
            kind: "main"
            icon: "icons/cats"
            width: 50
            height: 50
            Badge { element: root.unitShopNotification; text: root.unitShopNotification.text }
        }
        FeatureButton {
            element: root.lootboxButton
            kind: "special"
            icon: "icons/capsule"
            width: 50
            height: 50
            Badge { element: root.lootboxNotification; text: root.lootboxNotification.text }
        }
    }
    // Between the buttons and the cats in the upper hangars. Where that is too low for a finger, it lies below the
    // income, which is no button.
    UiObject {
        element: root.sky
        y: top.y + buttons.y + buttons.height * buttons.scale
        width: height < Theme.touch ? 2 * top.x + chip.width * buttons.scale : parent.width
        height: parent.height / 2 - parent.width * 0.471 - y
    }
    Burst {
        element: root.smokeExplode
        pictures: ["effects/puff"]
        x: parent.width / 2
        y: actions.y + bin.y  // further down the returning tab bar would hide it
    }
}
