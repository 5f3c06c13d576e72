import QtQuick
import Style
import Ui

// A capsule falls on a stage and bursts; what was in it comes out into the light. Everything follows the game's
// animator, so that a tap speeds up all of it.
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
    readonly property real unit: Math.min(width / 360, height / 640)
    readonly property real floorHeight: height * 0.74

    // 0 before a step, 1 after it.
    readonly property real dropped: step === "Empty" ? 0 : step === "LootboxDrop" ? progress : 1
    readonly property real opened: step === "Empty" || step === "LootboxDrop" ? 0 : step === "LootboxOpening" ? progress : 1
    readonly property real finished: step === "AllRewardsAppearance" ? progress : 0
    // The capsule makes room for what was in it.
    readonly property real sunk: smooth(part(opened, 0.7, 1))

    function part(value: real, from: real, to: real): real {
        return Math.max(0, Math.min(1, (value - from) / (to - from)));
    }
    function smooth(value: real): real {
        return value * value * (3 - 2 * value);
    }
    // A little too far, and back.
    function spring(value: real): real {
        const left = 1 - value;
        return 1 - left * left * (2.7 * left - 1.7);
    }
    // From one [time, value] to the next.
    function along(keys: var, time: real): real {
        let i = 1;
        while (i < keys.length - 1 && time > keys[i][0])
            ++i;
        const [from, to] = [keys[i - 1], keys[i]];
        return from[1] + (to[1] - from[1]) * smooth(part(time, from[0], to[0]));
    }

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: "#1B1236" }
            GradientStop { position: 0.7; color: "#4A2C7C" }
            GradientStop { position: 1; color: "#2A1A52" }
        }
    }
    UiButton {
        element: root.continueButton
        anchors.fill: parent
    }

    Item {
        id: stage
        // It trembles when the capsule lands, and when it bursts.
        readonly property real impact: Math.max(1 - root.part(root.dropped, 0.38, 0.75), 0) * (root.dropped > 0.38 ? 1 : 0)
                                       + (root.opened > 0.46 ? 1 - root.part(root.opened, 0.46, 0.72) : 0)
        width: parent.width
        height: parent.height
        y: impact * impact * 9 * Math.sin(root.progress * 70)

        Picture {
            name: "effects/spotlight"
            width: 380 * root.unit
            height: ground.y + 12 * root.unit
            fillMode: Image.Stretch
            x: (parent.width - width) / 2
            opacity: 0.75 * (1 - root.finished)
        }
        Picture {
            name: "effects/rays"
            width: 620 * root.unit
            height: width
            anchors.horizontalCenter: parent.horizontalCenter
            y: root.height * 0.4 - height / 2
            opacity: root.sunk * 0.5
            scale: 0.5 + root.sunk / 2
            NumberAnimation on rotation {
                running: root.sunk > 0 && root.visible
                loops: Animation.Infinite
                from: 0
                to: 360
                duration: 40000
            }
        }

        Item {
            id: ground
            width: parent.width
            y: root.floorHeight + root.sunk * (root.height - root.floorHeight - 14 * root.unit) + root.finished * 220 * root.unit
            scale: 1 - 0.15 * root.sunk

            Picture {
                name: "hangars/battle"
                width: 290 * root.unit
                height: width
                x: (parent.width - width) / 2
                y: -height * 0.8
            }
            // The nearer the capsule, the darker.
            Rectangle {
                readonly property real near: root.part(root.dropped, 0, 0.38)
                width: 150 * root.unit
                height: width
                radius: width / 2
                x: (parent.width - width) / 2
                y: -height / 2
                color: "#5A2608"
                opacity: 0.3 * near
                transform: Scale {
                    origin.x: 75 * root.unit
                    origin.y: 75 * root.unit
                    xScale: 0.4 + 0.6 * root.part(root.dropped, 0, 0.38)
                    yScale: xScale * 0.2
                }
            }
            Repeater {
                model: 8
                Picture {
                    required property int index
                    readonly property real time: root.part(root.dropped, 0.38, 0.9)
                    readonly property real way: (index % 2 ? 1 : -1) * (60 + 26 * (index >> 1)) * root.unit
                    name: "effects/puff"
                    visible: time > 0 && time < 1
                    width: 54 * root.unit
                    height: width
                    x: (parent.width - width) / 2 + way * (0.5 + 0.8 * Math.sqrt(time))
                    y: -height * 0.6 - 34 * time * root.unit * (index % 3)
                    scale: 0.5 + time
                    opacity: (1 - time) * 0.9
                }
            }
            Item {
                id: capsule
                readonly property real size: 230 * root.unit
                readonly property var high: [[0, 1.1], [0.37, 1.22], [0.41, 0.66], [0.5, 1.12], [0.6, 1], [0.73, 1], [0.78, 0.87], [0.88, 1.04], [1, 1]]
                readonly property var wide: [[0, 0.94], [0.37, 0.87], [0.41, 1.32], [0.5, 0.92], [0.6, 1], [0.73, 1], [0.78, 1.1], [0.88, 0.98], [1, 1]]
                readonly property real hop: root.part(root.dropped, 0.43, 0.74)
                x: parent.width / 2
                y: -8 * root.unit - 46 * root.unit * 4 * hop * (1 - hop)
                   - (root.floorHeight + 60 * root.unit) * (1 - Math.pow(root.part(root.dropped, 0, 0.38), 2))
                visible: root.dropped > 0
                transform: Scale {
                    xScale: root.along(capsule.wide, root.dropped)
                    yScale: root.along(capsule.high, root.dropped)
                }
                UiSkeleton {
                    id: skeleton
                    element: root.lootboxAnimation
                    width: capsule.size
                    height: capsule.size
                    x: -width / 2
                    y: -height * 0.96
                    transformOrigin: Item.Bottom
                    // It can hardly wait.
                    SequentialAnimation on rotation {
                        running: root.step === "LootboxDrop" && root.progress === 1
                        loops: Animation.Infinite
                        onStopped: skeleton.rotation = 0
                        PauseAnimation { duration: 700 }
                        NumberAnimation { to: -5; duration: 90 }
                        NumberAnimation { to: 5; duration: 110 }
                        NumberAnimation { to: -3; duration: 100 }
                        NumberAnimation { to: 0; duration: 90 }
                    }
                }
            }
            UiObject {
                element: root.startPositionContainer
                x: parent.width / 2
                y: -90 * root.unit
            }
        }
    }

    Item {
        id: light
        readonly property real highest: Theme.safeTop + 12
        readonly property real lowest: root.height - 118 * root.unit
        // Out of the capsule into the light, and on.
        component Shown: Item {
            id: shown
            required property string comes
            required property string goes
            property string stays: ""
            readonly property real coming: root.step === comes ? root.part(root.progress, 0, takes)
                                         : root.step === goes || root.step === stays ? 1 : 0
            readonly property real going: root.step === goes ? root.progress : 0
            property real takes: 1
            readonly property real risen: root.spring(coming)
            // As large as the phone has room for.
            readonly property real fit: Math.min(1.4, (root.width - 28) / width, (light.lowest - light.highest) / (height + 24))
            x: (root.width - width) / 2
            y: (light.highest + light.lowest - height) / 2 + (1 - risen) * (root.height - 60 - (light.highest + light.lowest) / 2) - going * 90
            scale: fit * (0.1 + 0.9 * coming * (2 - coming) + 0.2 * coming * (1 - coming)) * (1 - 0.25 * going)
            rotation: Math.pow(1 - coming, 3) * -60 + going * 8
            opacity: Math.min(1, coming * 5) * (1 - going)
            visible: opacity > 0
        }

        Shown {
            comes: "RewardAppearance"
            goes: "RewardDisappeare"
            width: reward.width
            height: reward.height
            UiObject {
                id: reward
                element: root.lootboxRewardView
            }
        }
        Shown {
            comes: "JackpotAppearance"
            goes: "JackpotDisappeare"
            takes: 0.2
            width: jackpot.width
            height: jackpot.height
            UiObject {
                id: jackpot
                element: root.lootboxJackpotView
            }
        }
        Shown {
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
    }

    Item {
        id: all
        readonly property real room: root.height - Theme.safeTop - Theme.safeBottom - ribbon.height - 110
        anchors.fill: parent
        Ribbon {
            id: ribbon
            text: Texts.find("Ui.Lootbox.AllRewards")
            anchors.horizontalCenter: parent.horizontalCenter
            y: Theme.safeTop + 24
            scale: root.spring(root.finished)
            visible: root.finished > 0
        }
        UiObject {
            id: items
            element: root.allRewards
            content: flow
            width: Math.min(root.width - 20, 400)
            height: flow.height
            anchors.horizontalCenter: parent.horizontalCenter
            y: ribbon.y + ribbon.height + 14 + (all.room - height * scale) / 2
            transformOrigin: Item.Top
            scale: Math.min(1.4, all.room / height, width / flow.width)
            Flow {
                id: flow
                // As few rows as there can be, and these as even as can be.
                readonly property real card: 94 + spacing
                readonly property int rows: Math.ceil(children.length / Math.floor((items.width + spacing) / card))
                width: Math.max(1, Math.ceil(children.length / Math.max(1, rows))) * card - spacing
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: 6
            }
        }
        PushButton {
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
    }

    Rectangle {
        anchors.fill: parent
        color: "white"
        opacity: root.opened < 0.46 ? 0 : root.opened < 0.47 ? 0.8 : 0.8 * (1 - root.part(root.opened, 0.47, 0.62))
        visible: opacity > 0
    }
    // For whoever doesn't know how it goes on.
    Rectangle {
        readonly property bool waits: root.progress === 1 && root.finished === 0 && root.step !== "LootboxOpening"
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height - Theme.safeBottom - height - 12
        width: hint.width + 32
        height: 40
        radius: height / 2
        color: "#B31B1236"
        opacity: 0
        visible: waits
        SequentialAnimation on opacity {
            running: parent?.waits ?? false
            loops: Animation.Infinite
            NumberAnimation { from: 0; to: 0; duration: 900 }
            NumberAnimation { to: 1; duration: 500; easing.type: Easing.InOutQuad }
            PauseAnimation { duration: 900 }
            NumberAnimation { to: 0; duration: 500; easing.type: Easing.InOutQuad }
        }
        Label {
            id: hint
            text: Texts.find(root.step === "LootboxDrop" ? "Ui.Lootbox.TapToOpen" : "Ui.Lootbox.TapToGoOn")
            anchors.centerIn: parent
            size: Theme.large
            ink: "#FFE9A8"
        }
    }
    UiObject {
        element: root.fxContainer
        anchors.fill: parent
    }
}
