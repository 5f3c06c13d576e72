import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property InputElement passwordInputField
    required property ObjectElement errorPasswordView
    required property InputElement confirmPasswordInputField
    required property ObjectElement errorConfirmPasswordView
    required property ToggleElement hidePasswordButton
    required property ToggleElement adviceButton
    required property ButtonElement sighUpButton
    width: parent ? parent.width : 280
    height: column.height
    onVisibleChanged: if (visible) password.forceActiveFocus()

    Column {
        id: column
        width: parent.width
        spacing: Theme.gap

        Sentence { text: Texts.find("Ui.Registration.ChoosePassword") }
        InputBox {
            id: password
            element: root.passwordInputField
            error: root.errorPasswordView
            reveal: root.hidePasswordButton
            hint: Texts.find("Ui.Registration.Password")
            next: again
        }
        InputBox {
            id: again
            element: root.confirmPasswordInputField
            error: root.errorConfirmPasswordView
            isHidden: !root.hidePasswordButton.on
            keys: password.keys
            hint: Texts.find("Ui.Registration.PasswordAgain")
        }
        PushButton {
            element: root.sighUpButton
            text: Texts.find("Ui.Registration.SignUp")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 220)
        }
        LinkButton {
            element: root.adviceButton
            text: Texts.find("Ui.Registration.AdviceButton")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(implicitWidth, parent.width)
        }
        Label {
            visible: root.adviceButton.on
            text: Texts.find("Ui.Registration.Advice")
            width: parent.width
            size: Theme.small
            ink: Theme.textSoft
            wrap: true
        }
    }
}
