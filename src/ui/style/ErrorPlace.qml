import QtQuick
import Ui

// Room for a line below a field, so that nothing jumps when it comes.
UiObject {
    implicitHeight: Math.max(20, childrenRect.height)
}
