/*
 * Runs the life of scenes: declared by name, loaded and unloaded between frames, and started in a
 * separate step. Load creates the node and an empty scope; RunContext then has the installer fill
 * that scope, starts it and calls those who wait. So RunContext and WhenStarted need a scene whose
 * Load has already been carried out, which its completed callback tells.
 */
#include "engine/Scenes.h"

#include "engine/FrameLoop.h"
#include "engine/ui/Layer.h"

namespace engine {

void Scenes::Declare(std::string name, std::string context, Installer installer) {
  // Declaring a name again replaces the content in place. Entries of a std::map don't move, so the
  // pointers that loaded scenes hold stay valid.
  _declared[std::move(name)] = {std::move(context), std::move(installer)};
}

void Scenes::Load(const std::string& name, ESceneMode mode, std::function<void()> completed) {
  const auto declared = _declared.find(name);
  // An unknown name fails at once, in the caller; Unload finds out only when its turn comes.
  if (declared == _declared.end()) throw std::logic_error("[Scenes] There is no scene " + name);
  _loop.PostToNextFrame([this, declared, mode, completed = std::move(completed)] {
    if (mode == ESceneMode::Single) UnloadAll();
    auto scene = std::make_unique<Scene>();
    scene->Name = declared->first;
    scene->Declared = &declared->second;
    scene->Root = std::make_unique<ui::Layer>(_root, declared->first.c_str());
    scene->Context = std::make_unique<Scope>(declared->second.Context, _project);
    _loaded.push_back(std::move(scene));
    completed();
  });
}

void Scenes::Unload(const std::string& name, std::function<void()> completed) {
  _loop.PostToNextFrame([this, name, completed = std::move(completed)] {
    const auto scene = std::find_if(_loaded.begin(), _loaded.end(),
                                    [&](const auto& loaded) { return loaded->Name == name; });
    if (scene == _loaded.end()) throw std::logic_error("[Scenes] " + name + " is not loaded");
    // Taken off the list first, so that nothing finds the scene while its scope ends. The scope
    // goes before the node, which still exists when completed is called.
    const auto ended = std::move(*scene);
    _loaded.erase(scene);
    ended->Context.reset();
    completed();
  });
}

void Scenes::UnloadAll() {
  // The latest scene ends first. The list is looked at anew each round, so no iterator can go
  // stale while a scope ends.
  while (!_loaded.empty()) {
    const auto ended = std::move(_loaded.back());
    _loaded.pop_back();
    ended->Context.reset();
  }
}

Scenes::Scene* Scenes::Find(const std::string& context) const {
  // When several loaded scenes share a context, the one loaded first is found.
  for (const auto& scene : _loaded) {
    if (scene->Declared->Context == context) return scene.get();
  }
  return nullptr;
}

Scope* Scenes::FindContext(const std::string& context) const {
  Scene* scene = Find(context);
  return scene ? scene->Context.get() : nullptr;
}

Scenes::Scene& Scenes::Require(const std::string& context) const {
  Scene* scene = Find(context);
  if (!scene) throw std::logic_error("[Scenes] No loaded scene has the context " + context);
  return *scene;
}

void Scenes::RunContext(const std::string& context) {
  Scene& scene = Require(context);
  // An exception from the installer or from Start leaves the callbacks uncalled.
  scene.Declared->Install(*scene.Context, *scene.Root);
  scene.Context->Start();
  scene.Started.Call(*scene.Context);
}

Subscription Scenes::WhenStarted(const std::string& context, std::function<void(Scope&)> callback) {
  // A callback added after the start isn't called for it; only RunContext calls the list.
  return Require(context).Started.Add(std::move(callback));
}

// Moves the scene's node to the last place below the root: index 2 when there are three children.
void Scenes::SetActive(const std::string& name) {
  const auto scene =
      std::find_if(_loaded.begin(), _loaded.end(), [&](const auto& loaded) { return loaded->Name == name; });
  if (scene == _loaded.end()) throw std::logic_error("[Scenes] " + name + " is not loaded");
  (*scene)->Root->SetSiblingIndex(static_cast<int>(_root.Children().size()) - 1);
}

}  // namespace engine
