import QtQuick
import Style
import Ui

ViewItem {
    id: root
    required property InputElement nickNameInputField
    required property ObjectElement errorNickNameView
    required property ButtonElement nextButton
    width: parent ? parent.width : 280
    height: column.height
    onVisibleChanged: if (visible) name.forceActiveFocus()

    Column {
        id: column
        width: parent.width
        spacing: Theme.gap

        Sentence { text: Texts.find("Ui.Registration.ChooseName") }
        InputBox {
            id: name
            element: root.nickNameInputField
            error: root.errorNickNameView
            hint: Texts.find("Ui.Registration.Name")
            keys: Qt.ImhNoPredictiveText
        }
        PushButton {
            element: root.nextButton
            text: Texts.find("Ui.Registration.TakeOff")
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(parent.width, 220)
        }
    }
}
