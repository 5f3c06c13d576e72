// A program of its own: the least that a Qt Quick program can do, for the start benchmark to compare with.
#include <QGuiApplication>
#include <QQuickWindow>

int main(int argc, char** argv) {
  qputenv("QSG_RENDER_LOOP", "basic");
  QGuiApplication application(argc, argv);
  QQuickWindow window;
  window.resize(360, 640);
  window.show();
  return QGuiApplication::exec();
}
