import QtQuick

// A picture of the game as decoration, drawn as sharp as the item is large.
Image {
    property string name
    property color tint: "white"
    fillMode: Image.PreserveAspectFit
    sourceSize.width: width
    sourceSize.height: fillMode === Image.PreserveAspectCrop ? 0 : height
    source: name === "" || width <= 0 || height <= 0 ? ""
          : name.includes("://") ? name
          : "image://pictures/" + name + (Qt.colorEqual(tint, "white") ? "" : "?tint=" + tint)
}
