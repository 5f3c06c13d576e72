import QtQuick
import Ui

ViewItem {
    id: root
    required property LongListElement rows
    required property LongListElement tiles
    required property LongListElement pages

    UiLongList {
        element: root.rows
        width: 300
        height: 400
    }
    UiLongList {
        element: root.tiles
        width: 300
        height: 400
        columns: 0
        spacing: 10
    }
    UiPages {
        element: root.pages
        y: 400
        width: 300
        height: 100
    }
}
