import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ButtonElement closeButton
    required property ObjectElement languageCollectionView

    PopupFrame {
        title: Texts.find("Ui.Career.Language")
        close: root.closeButton
        UiObject {
            element: root.languageCollectionView
            content: languages
            width: parent.width
            Column {
                id: languages
                width: parent.width
                spacing: Theme.gap
            }
        }
    }
}
