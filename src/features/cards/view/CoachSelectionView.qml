import QtQuick
import Ui
import Style

ScreenItem {
    id: root
    required property ObjectElement selectedPanel
    required property ObjectElement selectedCoach
    required property ButtonElement unassignButton
    required property ScrollElement scroll
    required property ObjectElement coachesCollection
    required property ButtonElement hireCoachButton
    required property ButtonElement closeButton
    required property ObjectElement warning
    required property ButtonElement cancelButton
    required property ButtonElement acceptButton

    PopupFrame {
        id: frame
        title: Texts.find("Ui.Content.Coach")
        close: root.closeButton
        spacing: Theme.gap

        UiScroll {
            element: root.scroll
            width: parent.width
            height: Math.min(list.height, frame.room - (root.hireCoachButton.item?.visible ? Theme.touch + 2 + frame.spacing : 0))
            Column {
                id: list
                width: root.scroll.item?.width ?? 0
                spacing: Theme.gap
                UiObject {
                    element: root.selectedPanel
                    width: parent.width
                    Column {
                        width: parent.width
                        spacing: Theme.gap
                        UiObject {
                            element: root.selectedCoach
                            width: parent.width
                        }
                        PushButton {
                            element: root.unassignButton
                            kind: "calm"
                            size: Theme.body
                            width: parent.width
                            text: Texts.find("Ui.SelectCoach.Unassign")
                        }
                        SectionHeader {
                            visible: coaches.height > 0
                            text: Texts.find("Ui.SelectCoach.Others")
                        }
                    }
                }
                UiObject {
                    element: root.coachesCollection
                    content: coaches
                    width: parent.width
                    Column {
                        id: coaches
                        width: parent.width
                        spacing: Theme.gap
                    }
                }
            }
        }
        PushButton {
            element: root.hireCoachButton
            kind: "special"
            icon: "icons/capsule"
            size: Theme.body
            width: parent.width
            text: Texts.find("Ui.SelectCoach.Hire")
        }
    }
    UiObject {
        element: root.warning
        anchors.fill: parent
        // Nothing below can be pressed until there is an answer.
        PopupFrame {
            Sentence { text: Texts.find("Ui.SelectCoach.Warning") }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.gap
                PushButton {
                    element: root.cancelButton
                    kind: "calm"
                    size: Theme.body
                    text: Texts.find("Ui.Button.No")
                }
                PushButton {
                    element: root.acceptButton
                    size: Theme.body
                    text: Texts.find("Ui.Button.Yes")
                }
            }
        }
    }
}
