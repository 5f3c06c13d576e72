import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ObjectElement dontShowToggle
    required property ParticlesElement confettiParticle
    required property LongListElement pageScroller
    required property ObjectElement pageScrollStepper

    PopupFrame {
        title: Texts.find("Ui.GameAppsAd.Title")
        kind: "special"
        close: root.closeButton
        spacing: Theme.gap

        UiPages {
            element: root.pageScroller
            width: parent.width
            height: 300
        }
        UiObject {
            element: root.pageScrollStepper
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Item {
            width: parent.width
            height: Theme.touch
            Label {
                text: Texts.find("Ui.Promotion.DontShow")
                size: Theme.small
                ink: Theme.textSoft
                width: parent.width - toggle.width - Theme.gap
                height: parent.height
                wrap: true
            }
            UiObject {
                id: toggle
                element: root.dontShowToggle
                anchors.right: parent.right
            }
        }
    }
    Burst {
        element: root.confettiParticle
        pictures: ["effects/confetti-1", "effects/confetti-2", "effects/confetti-3", "effects/confetti-4", "effects/confetti-5"]
        count: 20
        reach: 190
        size: 20
        duration: 1100
        x: parent.width / 2
        y: parent.height * 0.3
    }
}
