import QtQuick

// What a player is called. A guest has no name of his own yet.
Label {
    text: element.text || Texts.find("Ui.Career.Guest")
}
