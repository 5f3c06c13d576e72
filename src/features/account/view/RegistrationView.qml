import QtQuick
import Style
import Ui

ScreenItem {
    id: root
    required property ObjectElement emailStepView
    required property ObjectElement registrationCodeStepView
    required property ObjectElement passwordStepView
    required property ObjectElement changeNickNameStepView
    required property ButtonElement backButton

    PopupFrame {
        title: Texts.find("Ui.Registration.Title")
        close: root.backButton

        UiObject { element: root.emailStepView; width: parent.width }
        UiObject { element: root.registrationCodeStepView; width: parent.width }
        UiObject { element: root.passwordStepView; width: parent.width }
        UiObject { element: root.changeNickNameStepView; width: parent.width }
    }
}
