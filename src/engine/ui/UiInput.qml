import QtQuick
import Ui

TextInput {
    id: root
    required property InputElement element
    text: element.text
    clip: true
    selectByMouse: true
    onTextEdited: element.text = text
    onAccepted: element.submit()
    Component.onCompleted: element.item = root
}
