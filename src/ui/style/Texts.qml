pragma Singleton
import QtQuick

// Texts that never change while they are shown: Label { text: Texts.find("Ui.Button.Ok") }. They follow the
// player's language.
QtObject {
    property var all: ({})  // set by the game

    function find(key: string): string { return all[key] ?? key }
}
