import QtQuick
import Ui
import Style

// The home screen as it is meant to look: a sketch with the real pictures, for whoever builds or changes it.
// The track and the background keep their places to each other, so both stand in the middle of the screen.
ViewItem {
    id: root
    required property ButtonElement profile
    required property ButtonElement science
    required property ButtonElement hard
    required property ButtonElement analytics
    required property ButtonElement streak
    required property ButtonElement login
    required property ButtonElement freeSpin
    required property ButtonElement dropDown
    required property ButtonElement coach
    required property ButtonElement speedBonus
    required property ButtonElement fastBuy
    required property ButtonElement unitShop
    required property ButtonElement lootbox
    required property ButtonElement shopTab
    required property ButtonElement questTab
    required property ButtonElement homeTab
    required property ButtonElement tournamentTab
    required property ButtonElement withdrawTab
    anchors.fill: parent

    Picture {
        name: "backgrounds/meadow"
        anchors.centerIn: parent
        width: parent.width
        height: width * 2520 / 1080
    }
    Picture {
        id: track
        name: "tracks/meadow"
        anchors.centerIn: parent
        width: parent.width
        height: width * 1920 / 1080

        Repeater {
            model: [{ x: 60, y: 124, cat: "03" }, { x: 336, y: 260, cat: "07" }, { x: 250, y: 508, cat: "12" }]
            Picture {
                required property var modelData
                name: "cats/" + modelData.cat + "-top"
                width: 64
                height: 40
                x: modelData.x - 44
                y: modelData.y - 20
            }
        }
        Grid {
            anchors.centerIn: parent
            anchors.verticalCenterOffset: -3
            columns: 4
            spacing: 2
            Repeater {
                model: ["07", "03", "", "05", "03", "01", "12", "", "02", "", "01", "01", "05", "04", "", "", "", "02", "01", ""]
                Picture {
                    required property string modelData
                    name: "hangars/meadow"
                    width: 66
                    height: 66
                    Picture {
                        name: parent.modelData === "" ? "" : "cats/" + parent.modelData
                        width: 56
                        height: 56
                        x: 5
                        y: 6
                    }
                    LevelBadge {
                        visible: parent.modelData !== ""
                        text: parseInt(parent.modelData)
                        height: 22
                        x: parent.width - width
                        y: parent.height - height
                    }
                }
            }
        }
    }

    Row {
        x: 8
        y: Theme.safeTop + 6
        spacing: 4
        IconButton {
            element: root.profile
            icon: "icons/user"
            width: 46
            height: 46
            Badge { text: "!" }
        }
        CurrencyCounter { text: "125,000"; width: 106 }
        CurrencyCounter { element: root.science; icon: "icons/science"; text: "870"; width: 86 }
        CurrencyCounter { element: root.hard; icon: "icons/hard"; text: "12.34"; width: 94 }
    }
    Row {
        x: 6
        y: Theme.safeTop + 56
        spacing: 5
        Rectangle {
            width: 92
            height: 28
            radius: 14
            color: Theme.panel
            anchors.verticalCenter: parent.verticalCenter
            Label { text: "+12.5K/s"; anchors.centerIn: parent; size: Theme.small; ink: Theme.textGood }
        }
        IconButton { element: root.analytics; icon: "icons/medal"; width: 46; height: 46 }
        IconButton { element: root.streak; icon: "icons/freeze"; width: 46; height: 46; Badge { text: "3" } }
        IconButton { element: root.login; kind: "special"; icon: "icons/gift"; width: 46; height: 46 }
        IconButton { element: root.freeSpin; icon: "icons/spin"; width: 46; height: 46; Badge { text: "!" } }
        IconButton { element: root.dropDown; icon: "icons/arrow"; width: 46; height: 46 }
    }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        anchors.bottom: tabs.top
        anchors.bottomMargin: 4
        spacing: 6
        IconButton { element: root.coach; icon: "icons/coach"; width: 50; height: 50 }
        IconButton { element: root.speedBonus; kind: "main"; icon: "icons/speed"; width: 50; height: 50 }
        PushButton { element: root.fastBuy; kind: "buy"; icon: "cats/03"; iconSize: 40; text: "1,250"; width: 124 }
        IconButton { element: root.unitShop; kind: "main"; icon: "icons/cats"; width: 50; height: 50; Badge { text: "2" } }
        IconButton { element: root.lootbox; kind: "special"; icon: "icons/capsule"; width: 50; height: 50 }
    }
    TabBar {
        id: tabs
        atBottom: true
        width: parent.width
        anchors.bottom: parent.bottom
        Tab { element: root.shopTab; icon: "icons/shop"; text: "Магазин" }
        Tab { element: root.questTab; icon: "icons/quest"; text: "Задания|Дела"; Badge { text: "4"; x: parent.width - 30; y: 0 } }
        Tab { element: root.homeTab; icon: "icons/home"; text: "Дом"; selected: true }
        Tab { element: root.tournamentTab; icon: "icons/tournament"; text: "Турнир" }
        Tab { element: root.withdrawTab; icon: "icons/withdraw"; text: "Вывод" }
    }
}
