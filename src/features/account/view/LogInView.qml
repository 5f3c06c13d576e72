import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property InputElement emailInputField
    required property ObjectElement errorEmailView
    required property InputElement passwordInputField
    required property ObjectElement errorPasswordView
    required property ToggleElement hidePasswordButton
    required property ButtonElement googleLogInButton
    required property ButtonElement forgotPasswordLinkButton
    required property ButtonElement logInButton
    required property ButtonElement createAccountLinkButton
    required property ButtonElement privacyPolicyLinkButton
    required property ButtonElement termOfUseLinkButton
    required property ButtonElement backButton
    required property ObjectElement waitingView

    PopupFrame {
        title: Texts.find("Ui.LogIn.Title")
        close: root.backButton
        spacing: Theme.gap

        PushButton {
            element: root.googleLogInButton
            kind: "calm"
            text: Texts.find("Ui.Registration.Google")
            width: parent.width
        }
        InputBox {
            element: root.emailInputField
            error: root.errorEmailView
            hint: Texts.find("Ui.Registration.Email")
            keys: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
            next: password
        }
        InputBox {
            id: password
            element: root.passwordInputField
            error: root.errorPasswordView
            reveal: root.hidePasswordButton
            hint: Texts.find("Ui.Registration.Password")
        }
        PushButton {
            id: logIn
            element: root.logInButton
            text: Texts.find("Ui.LogIn.LogIn")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 220)
            UiObject {
                element: root.waitingView
                anchors.centerIn: parent
                Spinner { width: 40; height: 40 }
            }
        }
        Column {
            width: parent.width
            LinkButton {
                element: root.forgotPasswordLinkButton
                text: Texts.find("Ui.LogIn.ForgotPassword")
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, parent.width)
            }
            LinkButton {
                element: root.createAccountLinkButton
                text: Texts.find("Ui.LogIn.CreateAccount")
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, parent.width)
            }
            LegalLinks {
                privacy: root.privacyPolicyLinkButton
                terms: root.termOfUseLinkButton
            }
        }
    }
}
