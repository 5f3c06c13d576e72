import QtQuick

// A picture of the game as decoration, drawn as sharp as the item is large.
Image {
    property string name
    property color tint: "white"
    readonly property bool isElsewhere: name.includes("://")
    fillMode: Image.PreserveAspectFit
    // Ours have their size in the address, which changes in one piece. With sourceSize each would be drawn three times
    // while its item finds its size.
    sourceSize: isElsewhere ? Qt.size(width, height) : undefined
    source: name === "" || width <= 0 || height <= 0 ? ""
          : isElsewhere ? name
          : "image://pictures/" + name
            + "?size=" + Math.round(width) + "x" + (fillMode === Image.PreserveAspectCrop ? 0 : Math.round(height))
            + (Qt.colorEqual(tint, "white") ? "" : "?tint=" + tint)
}
