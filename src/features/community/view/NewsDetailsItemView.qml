import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ImageElement headerImage
    required property TextElement headerText
    required property ScrollElement scroll
    required property RichTextElement detailsText
    width: 260
    height: 340

    UiImage {
        id: picture
        element: root.headerImage
        width: parent.width
        height: parent.height * 0.34
    }
    Sentence {
        id: title
        element: root.headerText
        y: picture.height + Theme.gap
        size: Theme.large
        ink: Theme.textAccent
    }
    UiScroll {
        element: root.scroll
        y: title.y + title.height + Theme.gap
        width: parent.width
        height: parent.height - y
        UiRichText {
            element: root.detailsText
            width: root.width
            wrapMode: Text.WordWrap
            textColor: Theme.text
            linkColor: Theme.textAccent
            font.pixelSize: Theme.body
            font.weight: Font.DemiBold
        }
    }
}
