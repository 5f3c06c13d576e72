import QtQuick
import Ui
import Style

// Every component, with texts as long as the game's get.
ViewItem {
    id: root
    required property ButtonElement main
    required property ButtonElement buy
    required property ButtonElement calm
    required property ButtonElement special
    required property ButtonElement danger
    required property ButtonElement off
    required property ButtonElement pressed
    required property ButtonElement spin
    required property ButtonElement gift
    required property ButtonElement lock
    required property ButtonElement back
    required property ButtonElement plus
    required property ButtonElement close
    required property ButtonElement confirm
    required property ButtonElement cancel
    required property ButtonElement shopBuy
    required property ButtonElement shopFree
    required property ButtonElement claim
    required property ToggleElement profile
    required property ToggleElement statistics
    required property ToggleElement settings
    required property ObjectElement sound
    required property ObjectElement music
    required property SliderElement volume
    required property InputElement name
    required property InputElement email
    required property ToggleElement reveal
    required property ButtonElement link
    required property TextElement price
    required property ImageElement cat
    required property ImageElement levelColor
    required property TextElement level
    required property ObjectElement dot
    required property ObjectElement mark
    required property TextElement count
    required property TextElement progress
    anchors.fill: parent

    Rectangle {
        anchors.fill: parent
        color: Theme.background
    }
    Column {
        x: 16
        y: 12
        width: 328
        spacing: 10

        Row {
            spacing: 6
            CurrencyCounter { text: "12,345" }
            CurrencyCounter { icon: "icons/science"; text: "870" }
            CurrencyCounter { element: root.plus; icon: "icons/hard"; text: "1.25" }
        }
        SectionHeader { text: "Кнопки" }
        Row {
            spacing: 8
            PushButton { element: root.main; text: "Забрать"; width: 160 }
            PushButton { element: root.buy; kind: "buy"; icon: "icons/coin"; text: root.price; width: 160 }
        }
        Row {
            spacing: 8
            PushButton { element: root.calm; kind: "calm"; text: "Посмотреть рекламу"; icon: "icons/ads"; width: 160 }
            PushButton { element: root.special; kind: "special"; text: "Upgrade"; width: 160 }
        }
        Row {
            spacing: 8
            PushButton { element: root.danger; kind: "danger"; text: "Log out" }
            PushButton { element: root.off; text: "Locked" }
            PushButton { element: root.pressed; text: "Pressed" }
        }
        Row {
            spacing: 14
            IconButton {
                element: root.spin
                icon: "icons/spin"
                Badge { element: root.dot; mark: root.mark; count: root.count }
            }
            IconButton { element: root.gift; kind: "main"; icon: "icons/speed"; text: "01:05"; Badge { text: "12" } }
            IconButton { element: root.lock; icon: "icons/spin"; hasLock: true }
            IconButton { element: root.back; kind: "special"; icon: "icons/gift"; Badge { text: "new" } }
            Spinner { width: 52; height: 52 }
        }
        Item { width: 1; height: 1 }
        TabBar {
            width: parent.width
            Tab { element: root.profile; text: "Профиль" }
            Tab { element: root.statistics; text: "Статистика" }
            Tab { element: root.settings; text: "Настройки" }
        }
        ListRow {
            icon: "icons/sound"
            title: "Звуки"
            UiObject { element: root.sound }
        }
        ListRow {
            icon: "icons/music"
            title: "Music"
            note: "Quiet songs for long flights"
            UiObject { element: root.music }
        }
        ListRow {
            icon: "icons/quest"
            title: "Объедините десять котов одного уровня"
            note: root.progress
            PushButton { element: root.claim; kind: "buy"; icon: "icons/hard"; text: "5"; width: 84 }
        }
        ProgressBar { width: parent.width; value: 0.62; text: "620 / 1000" }
        SlideBar { element: root.volume; width: parent.width }
        InputBox { element: root.name }
        InputBox { element: root.email; hint: "Адрес электронной почты"; reveal: root.reveal }
        Row {
            spacing: 6
            LevelBadge { text: "1" }
            LevelBadge { text: "13" }
            LevelBadge { text: "50" }
        }
    }
    Item {
        x: 360
        width: 360
        height: 430
        PopupFrame {
            title: "Недостаточно монет"
            close: root.close
            Picture { name: "cats/07"; width: 120; height: 120; anchors.horizontalCenter: parent.horizontalCenter }
            Sentence { text: "Коты уже бегут за новыми монетами. Загляните в магазин или подождите немного." }
            Row {
                spacing: 12
                anchors.horizontalCenter: parent.horizontalCenter
                PushButton { element: root.cancel; kind: "calm"; text: "Позже"; width: 132 }
                PushButton { element: root.confirm; text: "В магазин"; width: 132 }
            }
        }
    }
    Row {
        x: 376
        y: 446
        spacing: 16
        Card {
            picture: root.cat
            title: "Капитан Корица"
            over: [
                LevelBadge { element: root.levelColor; text: root.level; x: 4; y: 4 },
                Badge { text: "-15%" }
            ]
            Label { text: "+12.5K"; ink: Theme.textGood; anchors.horizontalCenter: parent.horizontalCenter }
            PushButton { element: root.shopBuy; kind: "buy"; icon: "icons/coin"; text: "1,234 aa"; width: parent.width }
        }
        Card {
            picture: "cats/24-locked"
            title: "???????"
            Label { text: "+0"; ink: Theme.textSoft; anchors.horizontalCenter: parent.horizontalCenter }
            PushButton { element: root.shopFree; icon: "icons/lock"; width: parent.width }
        }
    }
    Item {
        x: 360
        y: 610
        width: 360
        height: 120
        Toast { text: "Нет свободного ангара: объедините котов или уберите лишнего" }
    }
    Ribbon { x: 376; y: 780; kind: "buy"; text: "Level 12!"; width: 200 }
    Ribbon { x: 560; y: 780; kind: "special"; text: "Bingo"; width: 150 }
    Picture { x: 376; y: 920; name: "cats/12"; width: 90; height: 90 }
    SpeechBubble { x: 400; y: 840; text: "Перетащи меня к такому же коту, и станет нас больше!" }
    RewardRow { x: 376; y: 676; width: 250; icon: "icons/hard"; text: "Кристаллы каждый день"; amount: "x5" }
    Burst { x: 660; y: 890; progress: 0.7 }
    LinkButton { element: root.link; x: 490; y: 890; text: "У меня есть аккаунт" }
    Item { x: 600; y: 840; width: 110; height: 60; Confetti {} }
    Label { x: 500; y: 940; text: "Accent"; ink: Theme.textAccent; size: Theme.large }
    Label { x: 580; y: 940; text: "Bad news"; ink: Theme.textBad; size: Theme.large }
    Label { x: 500; y: 970; text: "Soft words"; ink: Theme.textSoft; size: Theme.small }
    Label { x: 590; y: 970; text: "42"; size: Theme.huge }
}
