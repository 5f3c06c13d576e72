import QtQuick

// A `Label` across its parent, centred, on as many lines as it takes.
Label {
    width: parent.width
    wrap: true
    horizontalAlignment: Text.AlignHCenter
}
