#include "engine/ui/Stage.h"

#include <QAnimationDriver>
#include <QDirIterator>
#include <QFileInfo>
#include <QFontDatabase>
#include <QGuiApplication>
#include <QQmlComponent>
#include <QQuickItem>
#include <QSGRendererInterface>
#include <QSGSimpleRectNode>
#include <QSaveFile>
#include <QScreen>

#include "engine/ContentFolder.h"
#include "engine/ui/Pictures.h"

// Written by the build for the types that templates use.
extern void qml_register_types_Ui();

namespace ui {

class Stage::RootNode : public Node {
 public:
  explicit RootNode(Stage& stage) : Node(nullptr, "Root"), _stage(stage) {}

 protected:
  Stage* FindStage() const override { return &_stage; }

 private:
  Stage& _stage;
};

// Lets Qt's own animations (lists that glide, buttons that give way) run on the game's clock. Qt takes one
// for the whole process, so it belongs to all stages, and each frame of one moves them all.
class Stage::AnimationDriver : public QAnimationDriver {
 public:
  static std::shared_ptr<AnimationDriver> Share() {
    static std::weak_ptr<AnimationDriver> shared;
    auto driver = shared.lock();
    if (!driver) shared = driver = std::make_shared<AnimationDriver>();
    return driver;
  }
  AnimationDriver() { install(); }
  ~AnimationDriver() override { uninstall(); }
  void RunFrame(double seconds) {
    _time += seconds;
    if (isRunning()) advanceAnimation();
  }
  qint64 elapsed() const override { return isRunning() ? Milliseconds() - _start : 0; }

 protected:
  void start() override {
    _start = Milliseconds();
    QAnimationDriver::start();
  }

 private:
  qint64 Milliseconds() const { return static_cast<qint64>(_time * 1000); }

  double _time = 0;
  qint64 _start = 0;
};

namespace {

// Without a graphics processor, Qt works out exactly what has changed and paints no more than that. Once
// dozens of small things move, working it out takes far longer than the painting. Below this item, which
// shows nothing, the whole window counts as changed whenever something is.
class WholeWindow : public QQuickItem {
 public:
  explicit WholeWindow(QQuickWindow& window) : QQuickItem(window.contentItem()) {
    setFlag(ItemHasContents);
    setZ(1);
    const auto fill = [this, &window] { setSize(window.size()); };
    QObject::connect(&window, &QWindow::widthChanged, this, fill);
    QObject::connect(&window, &QWindow::heightChanged, this, fill);
    fill();
  }

 protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override {
    if (window()->rendererInterface()->graphicsApi() != QSGRendererInterface::Software) return nullptr;
    auto* area = old ? static_cast<Area*>(old) : new Area;
    area->setRect(boundingRect());
    return area;
  }

 private:
  struct Area : QSGSimpleRectNode {
    Area() : QSGSimpleRectNode({}, Qt::transparent) { setFlag(UsePreprocess); }
    void preprocess() override { markDirty(DirtyMaterial); }  // comes before each painting
  };
};

// The game brings its own letters, so that it looks the same everywhere and shapes every script we ship.
void UseOurFont() {
  static const bool isLoaded = [] {
    for (const auto& file : std::filesystem::directory_iterator(engine::ContentFolder() / "fonts")) {
      if (file.path().extension() != ".ttf") continue;
      QFontDatabase::addApplicationFont(QString::fromStdString(file.path().string()));
    }
    QGuiApplication::setFont(QFont("Nunito"));
    return true;
  }();
  (void)isLoaded;
}

// Only QML reaches what is written in QML.
QObject* FindInStyle(QQmlEngine& qml, const QByteArray& name) {
  QQmlComponent component(&qml);
  component.setData("import QtQml; import Style; QtObject { property QtObject found: " + name + " }", {});
  const std::unique_ptr<QObject> holder(component.create());
  if (!holder) throw std::runtime_error("[Stage] " + component.errorString().toStdString());
  return holder->property("found").value<QObject*>();
}

}  // namespace

Stage::Stage(engine::FrameLoop& loop, int width, int height)
    : _loop(loop),
      _animations(AnimationDriver::Share()),
      _qml(std::make_unique<QQmlEngine>()),
      _window(std::make_unique<QQuickWindow>()),
      _root(std::make_unique<RootNode>(*this)) {
  UseOurFont();
  qml_register_types_Ui();
  _qml->addImportPath("qrc:/modules");
  _qml->addImageProvider("pictures", new Pictures);
  QObject::connect(_qml.get(), &QQmlEngine::warnings, [](const QList<QQmlError>& errors) {
    for (const QQmlError& error : errors) engine::Log::Error("[Template] " + error.toString().toStdString());
  });
  _qml->setOutputWarningsToStandardError(false);
  _theme = FindInStyle(*_qml, "Theme");
  _texts = FindInStyle(*_qml, "Texts");
  // Queued, since the loop may not have begun yet. Without a listener, Qt ends the process.
  QObject::connect(
      _window.get(), &QQuickWindow::sceneGraphError, qApp, [] { QCoreApplication::exit(NoDriver); },
      Qt::QueuedConnection);
  _window->setTitle(QGuiApplication::applicationDisplayName());
  _window->resize(width, height);
  new WholeWindow(*_window);  // the window deletes it
  _root->SetItem(_window->contentItem());
  _fingers = std::make_unique<Fingers>(*this, loop);
  _keys = std::make_unique<ui::Keys>(*_window);
  _subscriptions += loop.OnInput([this] { _animations->RunFrame(_loop.DeltaTime()); });
  _subscriptions += loop.OnCleanUp([this] {
    // Moved out first: a view that ends may destroy others.
    const auto deleted = std::move(_deleted);
    _deleted.clear();
  });
}

Stage::~Stage() {
  _deleted.clear();
  _root->SetItem(nullptr);
}

void Stage::Show() {
  constexpr int Bars = 80;  // the window's own, and the desktop's, of which Wayland doesn't tell
  const QSize room = _window->screen()->availableSize() - QSize(0, Bars);
  if (_window->height() > room.height()) _window->resize(_window->size().scaled(room, Qt::KeepAspectRatio));
  _window->show();
}

QQmlComponent* Stage::FindComponent(const std::string& className) {
  auto& component = _components[className];
  if (component) return component.get();

  static const QMultiHash<QString, QString> files = [] {
    QMultiHash<QString, QString> found;
    for (QDirIterator file(":/templates", {"*.qml"}, QDir::Files, QDirIterator::Subdirectories);
         file.hasNext();) {
      file.next();
      found.insert(file.fileInfo().baseName(), file.filePath());
    }
    return found;
  }();
  // "board::HangarView" is drawn by HangarView.qml; where two rooms have one, by the one below a folder
  // "board".
  const QStringList names = QString::fromStdString(className).split("::");
  QStringList candidates = files.values(names.last());
  if (candidates.size() > 1 && names.size() > 1) {
    candidates = candidates.filter("/" + names[names.size() - 2] + "/");
  }
  if (candidates.size() != 1) {
    engine::Log::Error("[Stage] " + className +
                       (candidates.isEmpty() ? " has no template" : " has several templates"));
    return nullptr;
  }
  component = std::make_unique<QQmlComponent>(_qml.get(), QUrl("qrc" + candidates.first()));
  if (component->isError()) {
    engine::Log::Error("[Stage] " + component->errorString().toStdString());
  }
  return component.get();
}

QQuickItem* Stage::CreateTemplate(View& view, QQuickItem& container) {
  const std::string className = engine::TypeName(typeid(view));
  QQmlComponent* component = FindComponent(className);
  if (!component || component->isError()) return nullptr;

  QVariantMap elements;
  for (Node* child : view.Children()) {
    if (child->IsPartOfTemplate()) {
      elements.insert(QString::fromStdString(child->Name()), QVariant::fromValue(child));
    }
  }
  QObject* object = component->createWithInitialProperties(elements);
  for (const QQmlError& error : component->errors()) {
    engine::Log::Error("[Stage] " + className + ": " + error.toString().toStdString());
  }
  auto* item = qobject_cast<QQuickItem*>(object);
  if (!item) {
    delete object;
    return nullptr;
  }
  QQmlEngine::setObjectOwnership(item, QQmlEngine::CppOwnership);
  item->setParent(&container);
  item->setParentItem(&container);
  return item;
}

namespace {

Node* PickBelow(QQuickItem& item, QPointF point, const std::function<bool(const Node&)>& filter) {
  if (!item.isVisible()) return nullptr;
  item.ensurePolished();  // what has just appeared may not be laid out yet
  Node* node = Node::Of(&item);
  if (node && !node->IsActiveSelf()) return nullptr;  // it is just going
  const bool isInside = item.contains(point);
  if (item.clip() && !isInside) return nullptr;
  const QList<QQuickItem*> children = item.childItems();
  for (auto child = children.rbegin(); child != children.rend(); ++child) {
    if (Node* hit = PickBelow(**child, (*child)->mapFromItem(&item, point), filter)) return hit;
  }
  if (!isInside) return nullptr;
  return node && node->IsHitTarget() && filter(*node) ? node : nullptr;
}

}  // namespace

Node* Stage::Pick(engine::Vector2 point, const std::function<bool(const Node&)>& isMeant) const {
  return PickBelow(*_window->contentItem(), {point.X, point.Y}, [&](const Node& node) {
    return (!_pickFilter || _pickFilter(node)) && (!isMeant || isMeant(node));
  });
}

void Stage::EnsureLayout(QQuickItem& item) {
  if (item.parentItem()) EnsureLayout(*item.parentItem());
  item.ensurePolished();
}

bool Stage::SavePicture(const std::string& path) {
  // What was there stays until the picture is whole.
  QSaveFile file(QString::fromStdString(path));
  const QByteArray format = QFileInfo(file.fileName()).suffix().toLatin1();
  return file.open(QIODevice::WriteOnly) && _window->grabWindow().save(&file, format) && file.commit();
}

}  // namespace ui
