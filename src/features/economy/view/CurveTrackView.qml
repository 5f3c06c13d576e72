import QtQuick
import Ui
import Style

// Stands in the middle of the screen, as the background that it is drawn for.
SceneItem {
    id: root
    required property ImageElement track
    required property ObjectElement runway
    required property ObjectElement units
    anchors.fill: parent

    Scenery {
        id: picture
        element: root.track
        anchors.centerIn: parent
        width: parent.width
        height: width * 1920 / 1080
    }
    // The lower straight, where the road can be pointed at. What is dropped anywhere on the road goes to the track:
    // a broad ring round the hangars.
    UiObject {
        id: straight
        element: root.runway
        readonly property real unit: picture.width / 1080
        x: picture.x
        y: picture.y + 1467 * unit
        width: picture.width
        height: 140 * unit
        containmentMask: QtObject {
            function contains(point: point): bool {
                const x = point.x / straight.unit
                const y = point.y / straight.unit + 1467
                const isOnLoop = x > 0 && x < 1080 && y > 296 && y < 1607
                const isOnLawn = x > 130 && x < 950 && y > 436 && y < 1467
                return isOnLoop && !isOnLawn
            }
        }
    }
    // Lies on the track's picture and is measured in its pixels.
    UiObject {
        element: root.units
        x: picture.x
        y: picture.y
        width: 1080
        height: 1920
        scale: picture.width / 1080
        transformOrigin: Item.TopLeft
    }
}
