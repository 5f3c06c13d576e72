import QtQuick
import Ui

UiText {
    textFormat: Text.StyledText
}
