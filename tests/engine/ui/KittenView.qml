import QtQuick
import Ui

ViewItem {
    width: 40
    height: 20
}
