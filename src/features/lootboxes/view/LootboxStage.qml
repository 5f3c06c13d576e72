import QtQuick
import Ui

// Where a capsule falls down and bursts. `dropped`, `opened` and `cleared` run from 0 to 1, one after the other.
Item {
    id: root
    required property SkeletonElement lootbox
    required property ObjectElement mouth
    property real dropped
    property real opened
    property real cleared
    property bool waits
    readonly property real unit: Math.min(width / 360, height / 640)
    readonly property real floorHeight: height * 0.74
    // The capsule makes room for what was in it.
    readonly property real sunk: soft(part(opened, 0.7, 1))

    function part(value: real, from: real, to: real): real {
        return Math.max(0, Math.min(1, (value - from) / (to - from)));
    }
    function soft(value: real): real {
        return value * value * (3 - 2 * value);
    }
    // From one [time, value] to the next.
    function along(keys: var, time: real): real {
        let i = 1;
        while (i < keys.length - 1 && time > keys[i][0])
            ++i;
        const [from, to] = [keys[i - 1], keys[i]];
        return from[1] + (to[1] - from[1]) * soft(part(time, from[0], to[0]));
    }

    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: "#1B1236" }
            GradientStop { position: 0.7; color: "#4A2C7C" }
            GradientStop { position: 1; color: "#2A1A52" }
        }
    }
    Item {
        // It trembles when the capsule lands, and when it bursts.
        readonly property real shock: (root.dropped > 0.38 ? 1 - root.part(root.dropped, 0.38, 0.75) : 0)
                                      + (root.opened > 0.46 ? 1 - root.part(root.opened, 0.46, 0.72) : 0)
        width: parent.width
        height: parent.height
        y: shock * shock * 9 * Math.sin((root.dropped + root.opened) * 70)

        Picture {
            name: "effects/spotlight"
            width: 380 * root.unit
            height: root.floorHeight + 12 * root.unit - y
            fillMode: Image.Stretch
            x: (parent.width - width) / 2
            y: -9  // the edge stays out of sight while all trembles
            opacity: 0.75 * (1 - root.cleared)
            transform: Scale { yScale: ground.y / root.floorHeight }
        }
        Picture {
            name: "effects/rays"
            width: 620 * root.unit
            height: width
            x: (parent.width - width) / 2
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
            y: root.floorHeight + root.sunk * (root.height - root.floorHeight - 14 * root.unit) + root.cleared * 220 * root.unit
            scale: 1 - 0.15 * root.sunk

            Picture {
                name: "hangars/battle"
                width: 290 * root.unit
                height: width
                x: (parent.width - width) / 2
                y: -height * 0.8
            }
            // The nearer the capsule, the darker its shadow.
            Rectangle {
                id: shadow
                readonly property real near: root.part(root.dropped, 0, 0.38)
                width: 150 * root.unit
                height: width
                radius: width / 2
                x: (parent.width - width) / 2
                y: -height / 2
                color: "#5A2608"
                opacity: 0.3 * near
                transform: Scale {
                    origin.x: shadow.width / 2
                    origin.y: shadow.height / 2
                    xScale: 0.4 + 0.6 * shadow.near
                    yScale: xScale * 0.2
                }
            }
            Item {
                id: dust
                readonly property real time: root.part(root.dropped, 0.38, 0.9)
                x: parent.width / 2
                y: -18 * root.unit
                scale: root.unit * (0.5 + 0.8 * Math.sqrt(time))
                opacity: 1 - time
                visible: time > 0 && time < 1
                Repeater {
                    model: 8
                    Picture {
                        required property int index
                        name: "effects/puff"
                        width: 56
                        height: 56
                        x: (index % 2 ? 1 : -1) * (56 + 24 * (index >> 1)) - width / 2
                        y: -14 * (index % 3) - height / 2
                    }
                }
            }
            Item {
                id: capsule
                readonly property var high: [[0, 1.1], [0.37, 1.22], [0.41, 0.66], [0.5, 1.12], [0.6, 1], [0.73, 1],
                                             [0.78, 0.87], [0.88, 1.04], [1, 1]]
                readonly property var wide: [[0, 0.94], [0.37, 0.87], [0.41, 1.32], [0.5, 0.92], [0.6, 1], [0.73, 1],
                                             [0.78, 1.1], [0.88, 0.98], [1, 1]]
                readonly property real fall: 1 - Math.pow(root.part(root.dropped, 0, 0.38), 2)
                readonly property real hop: root.part(root.dropped, 0.43, 0.74)
                x: parent.width / 2
                y: -8 * root.unit - 184 * root.unit * hop * (1 - hop) - (root.floorHeight + 60 * root.unit) * fall
                visible: root.dropped > 0
                transform: Scale {
                    xScale: root.along(capsule.wide, root.dropped)
                    yScale: root.along(capsule.high, root.dropped)
                }
                UiSkeleton {
                    id: skeleton
                    element: root.lootbox
                    width: 230 * root.unit
                    height: width
                    x: -width / 2
                    y: -height * 0.96
                    transformOrigin: Item.Bottom
                    // It can hardly wait.
                    SequentialAnimation on rotation {
                        running: root.waits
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
                element: root.mouth
                x: parent.width / 2
                y: -90 * root.unit
            }
        }
    }
    Rectangle {
        anchors.fill: parent
        color: "white"
        opacity: root.opened < 0.46 ? 0 : 0.8 * (1 - root.part(root.opened, 0.47, 0.62))
        visible: opacity > 0
    }
}
