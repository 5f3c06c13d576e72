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
    // Whatever is dropped in there and on no hangar goes to the track.
    UiObject {
        element: root.runway
        anchors.centerIn: parent
        width: parent.width
        height: picture.height * 0.68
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
