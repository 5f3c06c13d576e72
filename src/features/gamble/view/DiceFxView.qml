import QtQuick
import Ui

// A die that tumbles in and comes to rest with `face` up.
ViewItem {
    id: root
    required property ImageElement face
    width: 56
    height: 56

    readonly property bool isBonus: face.picture.startsWith("dice/bonus-")
    readonly property int number: Number(face.picture.slice(-1))
    readonly property real away: Math.pow(1 - face.fill, 2.2)  // from where it comes to rest
    readonly property real height3d: away * Math.abs(Math.cos(8 * face.fill))  // it bounces
    // Three axes of each side: to the right, down, and out of the die.
    readonly property var sides: [
        [[1, 0, 0], [0, 1, 0], [0, 0, 1]],
        [[0, 1, 0], [0, 0, 1], [1, 0, 0]],
        [[0, 0, 1], [1, 0, 0], [0, 1, 0]],
        [[1, 0, 0], [0, 0, 1], [0, -1, 0]],
        [[0, 0, 1], [0, 1, 0], [-1, 0, 0]],
        [[-1, 0, 0], [0, 1, 0], [0, 0, -1]]
    ]

    // As the player sees it, who looks from above and a little from the front.
    function turned(axis: var): var {
        const up = sides[Math.max(0, number - 1)];
        const dot = side => axis[0] * side[0] + axis[1] * side[1] + axis[2] * side[2];
        let [x, y, z] = [dot(up[0]), dot(up[1]), dot(up[2])];
        const turn = (a, b, angle) => [a * Math.cos(angle) - b * Math.sin(angle), a * Math.sin(angle) + b * Math.cos(angle)];
        [x, y] = turn(x, y, 0.5 * Math.sin(5 * number) + 4 * away);
        [y, z] = turn(y, z, 11 * away + 0.32);
        [x, z] = turn(x, z, 5 * away);
        return [x, y, z];
    }
    function turnedSide(index: int): var { return sides[index].map(turned); }

    component Side: Item {
        id: side
        property int index
        property real size
        property bool isBonus
        property var axes: [[1, 0, 0], [0, 1, 0], [0, 0, 1]]
        readonly property var across: axes[0]
        readonly property var down: axes[1]
        readonly property var out: axes[2]
        visible: out[2] > 0.01
        transform: Matrix4x4 {
            matrix: Qt.matrix4x4(side.across[0], side.down[0], 0, side.out[0] * side.size / 2,
                                 side.across[1], side.down[1], 0, side.out[1] * side.size / 2,
                                 0, 0, 1, 0, 0, 0, 0, 1)
        }

        Picture {
            name: side.isBonus ? "dice/bonus-" + (side.index % 2 + 1) : "dice/" + (side.index + 1)
            x: -width / 2
            y: -height / 2
            width: side.size + 1
            height: width
            antialiasing: true
        }
        Rectangle {
            x: -width / 2
            y: -height / 2
            width: side.size + 1
            height: width
            radius: width * 0.14
            color: "#4A2B45"
            opacity: 0.5 * (1 - side.out[2])
        }
    }

    UiObject {
        element: root.face
        anchors.fill: parent

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            y: parent.height * 0.62
            width: parent.width * (0.95 - 0.3 * root.height3d)
            height: width * 0.42
            radius: height / 2
            color: "#3B2A3A"
            opacity: 0.28
        }
        Item {
            x: parent.width / 2 - 70 * root.away
            y: parent.height / 2 - 60 * root.height3d
            scale: 1 + 0.5 * root.height3d

            Side { index: 0; axes: root.turnedSide(0); size: root.width * 0.72; isBonus: root.isBonus }
            Side { index: 1; axes: root.turnedSide(1); size: root.width * 0.72; isBonus: root.isBonus }
            Side { index: 2; axes: root.turnedSide(2); size: root.width * 0.72; isBonus: root.isBonus }
            Side { index: 3; axes: root.turnedSide(3); size: root.width * 0.72; isBonus: root.isBonus }
            Side { index: 4; axes: root.turnedSide(4); size: root.width * 0.72; isBonus: root.isBonus }
            Side { index: 5; axes: root.turnedSide(5); size: root.width * 0.72; isBonus: root.isBonus }
        }
    }
}
