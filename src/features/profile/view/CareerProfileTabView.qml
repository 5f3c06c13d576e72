import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ScrollElement scroll
    required property ObjectElement rows
    required property ObjectElement place
    required property ObjectElement isLoginActiveContainer
    required property ObjectElement isLoginNotActiveContainer
    required property TextElement nickName
    required property TextElement emailText
    required property TextElement playerLevel
    required property ImageElement sliderLevel
    required property ImageElement maxUnitImage
    required property TextElement maxUnitLevelText
    required property ButtonElement login
    required property ButtonElement registration
    required property ButtonElement logOut
    required property ButtonElement urlTelegram
    required property ButtonElement urlTwitter
    required property ButtonElement urlDiscord
    required property ButtonElement urlOmbrel
    anchors.fill: parent

    component Link: Column {
        id: link
        property ButtonElement element
        property string icon
        property string title
        width: 84
        spacing: 2
        IconButton {
            element: link.element
            icon: link.icon
            anchors.horizontalCenter: parent.horizontalCenter
        }
        Label {
            text: link.title
            size: Theme.small
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
        }
    }

    UiScroll {
        element: root.scroll
        anchors.fill: parent
        Column {
            x: Theme.gap
            width: root.width - 2 * x
            spacing: Theme.gap
            bottomPadding: Theme.margin + Theme.safeBottom

            Panel {
                width: parent.width
                height: player.height + 24
                Column {
                    id: player
                    x: Theme.margin
                    y: 12
                    width: parent.width - 2 * x
                    spacing: Theme.gap

                    Item {
                        width: parent.width
                        height: 84
                        Rectangle {
                            id: frame
                            width: 84
                            height: 84
                            radius: 42
                            color: Theme.panelSoft
                            border.color: Theme.panelBorder
                            border.width: 2
                            UiImage {
                                element: root.maxUnitImage
                                anchors.centerIn: parent
                                width: 66
                                height: 66
                            }
                        }
                        LevelBadge {
                            text: root.maxUnitLevelText
                            x: 60
                            y: 58
                        }
                        Column {
                            x: frame.width + 14
                            width: parent.width - x
                            anchors.verticalCenter: parent.verticalCenter
                            spacing: 4
                            PlayerName {
                                element: root.nickName
                                size: Theme.title
                                width: parent.width
                            }
                            Row {
                                width: parent.width
                                spacing: 4
                                Label { id: level; text: Texts.find("Ui.Level"); size: Theme.small; ink: Theme.textSoft; height: 24 }
                                Label { id: number; element: root.playerLevel; size: Theme.small; ink: Theme.textSoft; height: 24 }
                                ProgressBar {
                                    width: parent.width - level.width - number.width - 2 * parent.spacing
                                    value: root.sliderLevel.fill
                                    Behavior on value { NumberAnimation { duration: 500; easing.type: Easing.OutQuad } }
                                }
                            }
                        }
                    }
                    UiObject {
                        element: root.isLoginActiveContainer
                        width: parent.width
                        Column {
                            width: parent.width
                            spacing: Theme.gap
                            Label {
                                element: root.emailText
                                width: parent.width
                                elide: Text.ElideMiddle
                                ink: Theme.textSoft
                            }
                            PushButton {
                                element: root.logOut
                                kind: "off"
                                size: Theme.body
                                text: Texts.find("Ui.Career.LogOut")
                                anchors.right: parent.right
                            }
                        }
                    }
                    UiObject {
                        element: root.isLoginNotActiveContainer
                        width: parent.width
                        Column {
                            width: parent.width
                            spacing: Theme.gap
                            Label {
                                text: Texts.find("Ui.Career.GuestNote")
                                width: parent.width
                                wrap: true
                            }
                            Row {
                                width: parent.width
                                spacing: Theme.gap
                                PushButton {
                                    element: root.registration
                                    size: Theme.body
                                    text: Texts.find("Ui.Career.Registration")
                                    width: (parent.width - parent.spacing) * 0.6
                                }
                                PushButton {
                                    element: root.login
                                    kind: "calm"
                                    size: Theme.body
                                    text: Texts.find("Ui.Career.Login")
                                    width: (parent.width - parent.spacing) * 0.4
                                }
                            }
                        }
                    }
                }
            }
            UiObject {
                element: root.rows
                content: rows
                width: parent.width
                Column { id: rows; width: parent.width; spacing: Theme.gap }
            }
            UiObject {
                element: root.place
                content: place
                width: parent.width
                Column { id: place; width: parent.width; spacing: Theme.gap }
            }
            SectionHeader { text: Texts.find("Ui.Career.Links") }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.gap
                Link { element: root.urlTelegram; icon: "icons/envelope"; title: Texts.find("Ui.Career.Channel") }
                Link { element: root.urlTwitter; icon: "icons/globe"; title: Texts.find("Ui.Career.News") }
                Link { element: root.urlDiscord; icon: "icons/friends"; title: Texts.find("Ui.Career.Chat") }
            }
            UiButton {
                element: root.urlOmbrel
                anchors.horizontalCenter: parent.horizontalCenter
                Picture { name: "logo"; width: 150; height: 80 }
            }
        }
    }
}
