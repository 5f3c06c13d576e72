import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property TextElement emailText
    required property InputElement codeInputField
    required property ObjectElement errorCodeView
    required property ButtonElement confirmCodeButton
    required property ButtonElement sendAgainButton
    required property TextElement timerText
    required property ButtonElement changeEmailButton
    width: parent ? parent.width : 280
    height: column.height
    onVisibleChanged: if (visible) code.forceActiveFocus()

    Column {
        id: column
        width: parent.width
        spacing: Theme.gap

        Sentence { text: Texts.find("Ui.Registration.CodeSent") }
        Label {
            element: root.emailText
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideMiddle
            ink: Theme.textAccent
        }
        InputBox {
            id: code
            element: root.codeInputField
            error: root.errorCodeView
            hint: Texts.find("Ui.Registration.Code")
            keys: Qt.ImhDigitsOnly
        }
        PushButton {
            element: root.confirmCodeButton
            text: Texts.find("Ui.Registration.Confirm")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 220)
        }
        Row {
            anchors.horizontalCenter: parent.horizontalCenter
            spacing: Theme.gap
            PushButton {
                element: root.sendAgainButton
                kind: "calm"
                size: Theme.body
                text: Texts.find("Ui.Registration.SendAgain")
                width: 156
            }
            Label {
                element: root.timerText
                width: 56
                anchors.verticalCenter: parent.verticalCenter
            }
        }
        LinkButton {
            element: root.changeEmailButton
            text: Texts.find("Ui.Registration.ChangeEmail")
            anchors.horizontalCenter: parent.horizontalCenter
        }
    }
}
