import QtQuick
import Ui

ViewItem {
    id: root
    required property ImageElement picture
    required property SkeletonElement skeleton
    anchors.fill: parent

    UiImage {
        element: root.picture
        anchors.fill: parent
        fillMode: Image.PreserveAspectCrop
    }
    UiSkeleton {
        element: root.skeleton
        anchors.fill: parent
        covers: true
    }
}
