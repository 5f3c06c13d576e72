import Ui

// Holds a WheelRingView.
UiObject {
    required property string disc
}
