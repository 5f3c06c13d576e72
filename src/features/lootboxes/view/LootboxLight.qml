import QtQuick
import Style
import Ui

// Where a reward is seen. It rises out of the capsule while the step `comes` runs, and flies on while `goes` does.
Item {
    id: root
    required property AnimationElement animator
    required property string comes
    required property string goes
    property string stays: ""
    property real soon: 1 // the part of the step that it takes to come
    readonly property real coming: animator.state === comes ? Math.min(1, animator.progress / soon)
                                 : animator.state === goes || animator.state === stays ? 1 : 0
    readonly property real going: animator.state === goes ? animator.progress : 0
    readonly property real ahead: 1 - coming
    // A little too far, and back.
    readonly property real risen: 1 - ahead * ahead * (2.7 * ahead - 1.7)
    readonly property real highest: Theme.safeTop + 12
    readonly property real lowest: parent.height - 118 * Math.min(parent.width / 360, parent.height / 640)
    readonly property real middle: (highest + lowest) / 2
    // As large as the phone has room for.
    readonly property real fit: Math.min(1.4, (parent.width - 28) / width, (lowest - highest) / (height + 24))
    x: (parent.width - width) / 2
    y: middle - height / 2 + (1 - risen) * (parent.height - 60 - middle) - 90 * going
    scale: fit * (1 - 0.9 * ahead * ahead + 0.2 * coming * ahead) * (1 - 0.25 * going)
    rotation: 8 * going - 60 * ahead * ahead * ahead
    opacity: Math.min(1, coming * 5) * (1 - going)
    visible: opacity > 0
}
