import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ObjectElement tabContainer
    required property ObjectElement leagueItemViews
    required property TextElement leagueRecommendationText
    required property ScrollElement scroll
    required property ObjectElement collection
    required property TextElement refreshTimeText
    required property ObjectElement myPlaceView
    required property ObjectElement statusView
    anchors.fill: parent

    UiObject {
        element: root.tabContainer
        anchors.fill: parent

        UiObject {
            id: leagues
            element: root.leagueItemViews
            content: crests
            x: Theme.gap
            width: parent.width - 2 * x
            height: 58
            Row {
                id: crests
                width: leagues.width
            }
        }
        Label {
            id: recommendation
            element: root.leagueRecommendationText
            x: Theme.margin
            y: leagues.height + 2
            width: parent.width - 2 * x
            height: 38
            wrap: true
            size: Theme.small
            lineHeight: 0.9
            horizontalAlignment: Text.AlignHCenter
        }
        UiScroll {
            element: root.scroll
            x: Theme.gap
            y: recommendation.y + recommendation.height + 4
            width: parent.width - 2 * x
            height: own.y - y - 4
            Column {
                width: root.width - 2 * Theme.gap
                spacing: 4
                UiObject {
                    element: root.collection
                    content: rows
                    width: parent.width
                    Column {
                        id: rows
                        width: parent.width
                        spacing: 4
                    }
                }
                Label {
                    element: root.refreshTimeText
                    width: parent.width
                    height: 24
                    size: Theme.small
                    ink: Theme.textSoft
                    horizontalAlignment: Text.AlignHCenter
                }
            }
        }
        UiObject {
            id: own
            element: root.myPlaceView
            x: Theme.gap
            y: parent.height - height - (visible ? 4 : 0)
            width: parent.width - 2 * x
            height: visible ? 50 : 0
        }
    }
    UiObject {
        element: root.statusView
        width: parent.width - 2 * Theme.margin
        anchors.centerIn: parent
    }
}
