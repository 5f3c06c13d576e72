import QtQuick
import Style
import Ui

// A slot machine with one reel.
ViewItem {
    id: root
    required property ObjectElement slotElements
    required property ParticlesElement gems
    required property ObjectElement waterfall
    width: 288
    height: 206

    Plate {
        width: parent.width
        height: parent.height
        radius: Theme.radius
        colors: ({ face: "#F5A52E", light: "#FFD27C", edge: "#9A5410" })
    }
    // Lamps round the glass, every other of which is on.
    component Lamps: Item {
        id: row
        property int first
        property color light: "#FFF8D6"
        Repeater {
            model: Array.from({ length: 8 }, (_, i) => ({ color: row.light, place: row.first + 2 * i }))
            Rectangle {
                required property var modelData
                width: 10
                height: 10
                radius: 5
                x: 13 + modelData.place % 8 * 36
                y: modelData.place < 8 ? 9 : 179
                color: modelData.color
            }
        }
    }
    Lamps { first: 0; light: "#C8372D" }
    Lamps { first: 1; light: "#C8372D" }
    Lamps { first: 1; visible: lamps.isOdd }
    Lamps { first: 0; visible: !lamps.isOdd }
    Timer {
        id: lamps
        property bool isOdd: false
        running: root.visible
        repeat: true
        interval: 300
        onTriggered: isOdd = !isOdd
    }
    Label {
        text: Texts.find("Lootbox.Reward.Hard")
        anchors.horizontalCenter: parent.horizontalCenter
        y: 26
        size: Theme.title
        font.weight: Font.Black
        ink: "#5A2608"
    }
    Rectangle {
        id: glass
        x: 20
        y: 62
        width: parent.width - 40
        height: 108
        radius: 12
        color: "#5A2608"
        clip: true
        // The game moves the strip round this point.
        Item {
            anchors.centerIn: parent
            UiObject {
                element: root.slotElements
                content: rows
                width: rows.width
                height: rows.height
                Column { id: rows }
            }
        }
        Rectangle {
            anchors.fill: parent
            radius: parent.radius
            gradient: Gradient {
                GradientStop { position: 0; color: "#CC3B1606" }
                GradientStop { position: 0.27; color: "#003B1606" }
                GradientStop { position: 0.73; color: "#003B1606" }
                GradientStop { position: 1; color: "#CC3B1606" }
            }
        }
    }
    Rectangle {
        x: glass.x - 4
        y: glass.y + glass.height / 2 - 29
        width: glass.width + 8
        height: 58
        radius: 12
        color: "transparent"
        border.color: "#C8372D"
        border.width: 4
    }
    Burst {
        element: root.gems
        pictures: ["icons/hard", "effects/sparkle"]
        count: 14
        reach: 170
        size: 34
        duration: 800
        x: glass.x + glass.width / 2
        y: glass.y + glass.height / 2
    }
    UiObject {
        id: waterfall
        element: root.waterfall
        anchors.centerIn: parent
        width: root.Window.width
        height: root.Window.height
        Loader {
            anchors.fill: parent
            active: waterfall.visible
            asynchronous: true
            sourceComponent: Confetti {
                pictures: ["icons/hard", "effects/confetti-2", "icons/hard", "effects/confetti-4", "effects/confetti-1"]
                size: 26
                count: 60
            }
        }
        Ribbon {
            text: Texts.find("Ui.Jackpot.Won")
            width: 300
            anchors.horizontalCenter: parent.horizontalCenter
            y: (parent.height - root.height) / 2 - height - 14
            NumberAnimation on scale {
                running: waterfall.visible
                from: 0
                to: 1
                duration: 420
                easing.type: Easing.OutBack
                easing.overshoot: 3
            }
        }
    }
}
