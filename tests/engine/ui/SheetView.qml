import Ui

ScreenItem {
    id: root
    required property LongListElement rows

    UiLongList {
        element: root.rows
        width: 300
        height: 400
    }
}
