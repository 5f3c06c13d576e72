// A program of its own: an empty Qt Quick window, for the start benchmark to compare with.
#include <QGuiApplication>
#include <QQmlApplicationEngine>

int main(int argc, char** argv) {
  qputenv("QSG_RENDER_LOOP", "basic");
  QGuiApplication application(argc, argv);
  QQmlApplicationEngine engine;
  engine.loadData("import QtQuick; Window { width: 360; height: 640; visible: true }");
  return QGuiApplication::exec();
}
