import QtQuick
import Style

// Cards in rows, which they fill evenly. A card's implicitWidth is the least it needs.
Flow {
    spacing: Theme.gap

    function fill() {
        const cards = Array.from(children)
        const most = Math.max(1, Math.floor((width + spacing) / ((cards[0]?.implicitWidth ?? 0) + spacing)))
        const perRow = Math.ceil(cards.length / Math.ceil(cards.length / most))
        const inLastRow = cards.length % perRow || perRow
        for (const [i, card] of cards.entries()) {
            const count = i >= cards.length - inLastRow ? inLastRow : perRow
            card.width = Math.floor((width - (count - 1) * spacing) / count)
        }
    }
    onWidthChanged: fill()
    onChildrenChanged: fill()
}
