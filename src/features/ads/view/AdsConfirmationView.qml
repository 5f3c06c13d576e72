import Ui

ScreenItem {}
