import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property LongListElement lastTournamentItems

    PopupFrame {
        id: frame
        title: Texts.find("UI.Tournament.Last")
        close: root.closeButton
        spacing: Theme.gap

        Sentence {
            id: note
            text: Texts.find("UI.Tournament.Last.Note")
            size: Theme.small
            ink: Theme.textSoft
        }
        UiLongList {
            element: root.lastTournamentItems
            width: parent.width
            height: frame.room - note.height - frame.spacing
            spacing: 4
        }
    }
}
