import QtQuick
import Ui

// A field to write in; `hint` shows while it is empty. With `reveal` it hides what is typed until the eye in it is
// pressed. `error` is the place of an ErrorInputFieldView. Enter and Tab lead to `next`.
FocusScope {
    id: root
    required property InputElement element
    property var hint: ""
    property ToggleElement reveal: null
    property ObjectElement error: null
    property Item next: null
    property bool isHidden: reveal ? !reveal.on : false
    // The keyboard that a phone offers.
    property int keys: reveal ? Qt.ImhSensitiveData | Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase : Qt.ImhNone
    property alias field: input
    width: parent ? parent.width : 280
    implicitHeight: box.height + (root.error ? place.height + 2 : 0)
    KeyNavigation.tab: root.next

    Rectangle {
        id: box
        width: parent.width
        height: Theme.touch
        radius: Theme.radiusSmall
        color: Theme.panelSoft
        border.color: input.activeFocus ? Theme.buttons.main.edge : Theme.panelBorder
        border.width: 2

        Label {
            element: root.hint
            visible: input.text === "" && input.preeditText === ""
            x: 14
            width: input.width - 28
            height: parent.height
            font.weight: Font.DemiBold
            ink: Theme.textSoft
        }
        UiInput {
            id: input
            element: root.element
            width: parent.width - eye.width
            height: parent.height
            leftPadding: 14
            rightPadding: root.reveal ? 4 : 14
            verticalAlignment: TextInput.AlignVCenter
            font.pixelSize: Theme.body
            font.weight: Font.ExtraBold
            color: Theme.text
            selectionColor: Theme.activeTab
            selectedTextColor: Theme.text
            focus: true
            echoMode: root.isHidden ? TextInput.Password : TextInput.Normal
            inputMethodHints: root.keys
            EnterKey.type: root.next ? Qt.EnterKeyNext : Qt.EnterKeyGo
            onAccepted: if (root.next) root.next.forceActiveFocus()
        }
        Loader {
            id: eye
            x: parent.width - width
            Component.onCompleted: {
                if (root.reveal)
                    setSource("EyeButton.qml", { element: root.reveal })
            }
        }
    }
    Loader {
        id: place
        y: box.height + 2
        width: parent.width
        Component.onCompleted: {
            if (root.error)
                setSource("ErrorPlace.qml", { element: root.error })
        }
    }
}
