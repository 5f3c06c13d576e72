pragma Singleton
import QtQuick

// The colours and measures of every screen. The game sets the first three (Stage::Theme), everything on
// the screen follows at once. The pictures are drawn with the same colours (content/make/palette.json).
QtObject {
    property bool dark: false
    // What a notch or the system's own bar takes from the screen.
    property int safeTop: 0
    property int safeBottom: 0
    // What the keyboard covers while there is one on the screen.
    property int keyboard: InputMethod.visible ? InputMethod.keyboardRectangle.height : 0

    readonly property color background: dark ? "#2A2340" : "#F4E8D8"
    readonly property color panel: dark ? "#3A3155" : "#FFF8EC"
    readonly property color panelSoft: dark ? "#463C64" : "#F1E2CC"
    readonly property color panelBorder: dark ? "#5F5284" : "#D9C1A0"
    readonly property color shade: dark ? "#B3120D1F" : "#993B2A3A"
    readonly property color text: dark ? "#FFF3E2" : "#4A3340"
    readonly property color textSoft: dark ? "#D3C5E3" : "#745A60"
    readonly property color textAccent: dark ? "#FFC361" : "#A3470F"
    readonly property color textGood: dark ? "#A5E08A" : "#2F6F2B"
    readonly property color textBad: dark ? "#FFB0A6" : "#B02E2A"
    readonly property color progressTrack: dark ? "#282039" : "#E3CFB4"
    readonly property color progress: dark ? "#A8541F" : "#FFB640"
    readonly property color activeTab: dark ? "#A8541F" : "#FFB640"
    readonly property color inactiveTab: dark ? "#3A3155" : "#F1E2CC"
    readonly property color badge: "#C8372D"
    readonly property color shadow: "#303B2A3A"

    readonly property var buttons: ({
        main: { face: "#FFB640", light: "#FFD27C", edge: "#CE7A1E", text: "#4A2413" },
        buy: { face: "#86CF63", light: "#B2E493", edge: "#4C9440", text: "#173F1B" },
        calm: { face: "#7CC8E6", light: "#ABE0F3", edge: "#3E8CB2", text: "#123C52" },
        special: { face: "#C39AEB", light: "#DDC3F6", edge: "#8558B8", text: "#35195A" },
        danger: { face: "#F58B78", light: "#FBB6A8", edge: "#B84B41", text: "#4D1412" },
        off: { face: "#D5C8BA", light: "#E6DCD0", edge: "#A39486", text: "#574A45" }
    })
    // The same for any light colour.
    function buttonOf(face: color): var {
        return { face: face, light: Qt.lighter(face, 1.2), edge: Qt.darker(face, 1.5), text: Qt.darker(face, 3.6) }
    }

    // Sizes of texts. Nothing is smaller than `small`.
    readonly property int small: 14
    readonly property int body: 16
    readonly property int large: 19
    readonly property int title: 22
    readonly property int huge: 32

    readonly property int gap: 8
    readonly property int margin: 16
    readonly property int radius: 22
    readonly property int radiusSmall: 14
    readonly property int touch: 48  // the least height of what a finger has to find

    // Milliseconds.
    readonly property int quick: 90
    readonly property int soft: 180
}
