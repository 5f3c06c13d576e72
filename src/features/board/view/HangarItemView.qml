import QtQuick
import Ui
import Style

// A hangar with what stands in it. The field decides how large it is.
ViewItem {
    id: root
    required property ImageElement hangarImage
    required property ObjectElement light
    required property ObjectElement border
    required property ObjectElement item
    required property ImageElement itemSprite
    required property ImageElement levelBadge
    required property TextElement levelText
    required property ObjectElement returnImage
    required property ObjectElement jump
    required property ParticlesElement mainAttackParticleSystem
    required property AnimationElement motion
    height: width

    // From 1 to 0, swinging a little beyond.
    function swing(t: real): real {
        return Math.exp(-5 * t) * Math.cos(3 * Math.PI * t) * (1 - t)
    }
    // Stretch is positive for tall and thin, negative for low and broad.
    readonly property var pose: {
        const t = motion.progress
        switch (motion.state) {
        case "Hop": {
            const up = Math.max(0, Math.sin(Math.PI * (t - 0.2) / 0.55))
            const crouch = t < 0.2 ? t / 0.2 : t > 0.75 ? (1 - t) / 0.25 : 0
            return { size: 1, stretch: 0.08 * up - 0.1 * crouch, y: -0.16 * up, angle: 0 }
        }
        case "Add":
            return { size: 1 - 0.4 * swing(t), stretch: 0, y: 0, angle: 0 }
        case "Drop": {
            const fallen = Math.min(1, t / 0.45)
            return { size: 1, stretch: fallen < 1 ? 0.15 : -0.35 * swing((t - 0.45) / 0.55), y: 1.6 * (fallen * fallen - 1), angle: 0 }
        }
        case "BoxOpen":
            return { size: 1 + 0.15 * t * t, stretch: 0, y: 0, angle: 14 * t * Math.sin(8 * Math.PI * t) }
        case "Cheer":
            return { size: 1, stretch: 0.12 * Math.sin(3 * Math.PI * t), y: -0.2 * Math.abs(Math.sin(2 * Math.PI * t)), angle: 0 }
        case "Merging":
            return { size: 0, stretch: 0, y: 0, angle: 0 }
        case "PopUp":
            return { size: 1 - 0.7 * swing(t), stretch: 0.25 * swing(t), y: -0.3 * Math.sin(Math.PI * Math.min(1, 2 * t)), angle: 0 }
        }
        return { size: 1, stretch: 0, y: 0, angle: 0 }
    }

    UiImage {
        element: root.hangarImage
        anchors.fill: parent
        anchors.margins: 1
    }
    UiObject {
        element: root.light
        anchors.fill: parent
        anchors.margins: 1
        Picture {
            name: "hangars/light"
            anchors.fill: parent
        }
    }
    UiObject {
        element: root.border
        anchors.fill: parent
        Picture {
            id: glow
            name: "hangars/border"
            anchors.fill: parent
            SequentialAnimation on opacity {
                running: glow.visible
                loops: Animation.Infinite
                NumberAnimation { from: 1; to: 0.55; duration: 420; easing.type: Easing.InOutSine }
                NumberAnimation { from: 0.55; to: 1; duration: 420; easing.type: Easing.InOutSine }
            }
        }
    }
    UiObject {
        element: root.item
        anchors.fill: parent

        Item {
            anchors.fill: parent
            visible: root.pose.size > 0
            transform: [
                Scale {
                    origin.x: root.width / 2
                    origin.y: root.height * 0.88
                    xScale: root.pose.size * (1 - 0.6 * root.pose.stretch)
                    yScale: root.pose.size * (1 + root.pose.stretch)
                },
                Rotation {
                    origin.x: root.width / 2
                    origin.y: root.height * 0.88
                    angle: root.pose.angle
                },
                Translate { y: root.pose.y * root.height }
            ]

            UiObject {
                id: leap
                element: root.jump
            }
            UiImage {
                element: root.itemSprite
                x: (parent.width - width) / 2
                y: parent.height * (0.08 + leap.y)
                width: Math.round(parent.width * 0.84)
                height: width
            }
            UiObject {
                element: root.returnImage
                anchors.fill: parent
                Picture {
                    name: "icons/back"
                    anchors.centerIn: parent
                    width: Math.round(parent.width * 0.4)
                    height: width
                }
            }
            LevelBadge {
                element: root.levelBadge
                text: root.levelText
                height: Math.max(18, Math.min(22, parent.height * 0.34))
                x: parent.width - width
                y: parent.height - height
                scale: Math.min(1, root.width / 42)
                transformOrigin: Item.BottomRight
            }
        }
    }
    // Made only for those that attack.
    Loader {
        anchors.fill: parent
        active: root.mainAttackParticleSystem.emitting
        onLoaded: root.mainAttackParticleSystem.item = item as Item
        sourceComponent: Item {
            Picture {
                name: "effects/fireball"
                anchors.centerIn: parent
                width: parent.width * 0.5
                height: width
                RotationAnimation on rotation { from: 0; to: 360; duration: 600; loops: Animation.Infinite }
            }
        }
    }
}
