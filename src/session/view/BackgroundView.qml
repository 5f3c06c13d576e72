import QtQuick
import Ui
import Style

ViewItem {
    id: root
    required property ImageElement background
    required property RepeatingImageElement sky
    required property ImageElement horizon
    required property ParticlesElement incomeParticle
    required property ObjectElement home
    anchors.fill: parent

    Scenery {
        element: root.background
        anchors.centerIn: parent
        width: Math.max(parent.width, parent.height * 1080 / 2520)  // a window may be narrower than any phone
        height: Math.ceil(Math.ceil(width) * 2520 / 1080)  // were it lower, its picture would be narrower, too

        UiRepeatingImage {
            element: root.sky
            width: parent.width
            height: width * 480 / 1080
        }
        Scenery {
            element: root.horizon
            y: width * 330 / 1080
            width: parent.width
            height: width * 300 / 1080
        }
    }
    UiObject { id: homeScreen; element: root.home }
    Item {
        anchors.fill: parent
        visible: root.incomeParticle.emitting || opacity > 0
        enabled: homeScreen.visible  // behind another page the rain pauses, or Qt would draw each step of it
        // New cats and levels let it be seen, and the coins would hang in the air.
        opacity: enabled && root.incomeParticle.emitting ? 1 : 0
        Behavior on opacity {
            NumberAnimation { duration: Theme.soft }
        }

        Repeater {
            model: 12
            Picture {
                id: coin
                required property int index
                property real fall
                name: "icons/coin"
                width: 18
                height: 18
                opacity: 0.8
                x: (index * 0.618 % 1) * parent.width
                y: fall * (parent.height + 40) - 20

                NumberAnimation on fall {
                    running: coin.visible
                    paused: running && !coin.enabled
                    loops: Animation.Infinite
                    from: 0
                    to: 1
                    duration: 1800 + coin.index * 137
                }
            }
        }
    }
}
