import QtQuick

// The root of every view's template.
Item {}
