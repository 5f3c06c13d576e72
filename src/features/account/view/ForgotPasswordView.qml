import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property InputElement emailInputField
    required property ObjectElement errorEmailView
    required property ButtonElement sendLetterButton
    required property ButtonElement backButton

    PopupFrame {
        title: Texts.find("Ui.ForgotPassword.Title")
        close: root.backButton
        spacing: Theme.gap

        Sentence { text: Texts.find("Ui.ForgotPassword.How") }
        InputBox {
            element: root.emailInputField
            error: root.errorEmailView
            hint: Texts.find("Ui.Registration.Email")
            keys: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
        }
        PushButton {
            element: root.sendLetterButton
            text: Texts.find("Ui.ForgotPassword.Send")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 220)
        }
    }
}
