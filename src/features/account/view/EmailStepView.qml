import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property ButtonElement googleSingUpButton
    required property InputElement emailInputField
    required property ObjectElement errorEmailView
    required property ToggleElement referralCodeButton
    required property InputElement referralCodeInputField
    required property ButtonElement nextStepButton
    required property ButtonElement logInLinkButton
    required property ButtonElement privacyPolicyLinkButton
    required property ButtonElement termOfUseLinkButton
    width: parent ? parent.width : 280
    height: column.height

    Column {
        id: column
        width: parent.width
        spacing: Theme.gap

        Sentence { text: Texts.find("Ui.Registration.Why") }
        PushButton {
            element: root.googleSingUpButton
            kind: "calm"
            text: Texts.find("Ui.Registration.Google")
            width: parent.width
        }
        InputBox {
            element: root.emailInputField
            error: root.errorEmailView
            hint: Texts.find("Ui.Registration.Email")
            keys: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
            KeyNavigation.tab: code
        }
        InputBox {
            id: code
            element: root.referralCodeInputField
            visible: root.referralCodeButton.on
            hint: Texts.find("Ui.Registration.ReferralCode")
            keys: Qt.ImhNoPredictiveText | Qt.ImhPreferUppercase
        }
        PushButton {
            element: root.nextStepButton
            text: Texts.find("Ui.Button.Next")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 220)
        }
        Column {
            width: parent.width
            LinkButton {
                element: root.referralCodeButton
                text: Texts.find("Ui.Registration.HaveReferralCode")
                anchors.horizontalCenter: parent.horizontalCenter
                width: Math.min(implicitWidth, parent.width)
                Picture {
                    name: "icons/arrow"
                    x: parent.width
                    width: 20
                    height: 20
                    anchors.verticalCenter: parent.verticalCenter
                    rotation: root.referralCodeButton.on ? -90 : 90
                }
            }
            LinkButton {
                element: root.logInLinkButton
                text: Texts.find("Ui.Registration.HaveAccount")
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
