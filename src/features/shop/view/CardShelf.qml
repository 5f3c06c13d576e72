import QtQuick
import Style

// Cards in rows, which they fill evenly. A card's implicitWidth is the least it needs:
//
//   implicitWidth: 124
//   width: parent?.widthOf?.(root) ?? implicitWidth
Flow {
    readonly property int most: Math.max(1, Math.floor((width + spacing) / ((children[0]?.implicitWidth ?? 0) + spacing)))
    readonly property int perRow: Math.ceil(children.length / Math.ceil(children.length / most))
    readonly property int inLastRow: children.length % perRow || perRow
    spacing: Theme.gap

    function widthOf(card) {
        const isLast = Array.from(children).indexOf(card) >= children.length - inLastRow
        const count = isLast ? inLastRow : perRow
        return Math.floor((width - (count - 1) * spacing) / count)
    }
}
