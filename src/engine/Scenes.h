#pragma once

#include "engine/Scope.h"
#include "engine/ui/Node.h"

namespace engine {

enum class ESceneMode { Single, Additive };

// The parts the game is shown in, one after the other or one above the other. Each scene has a scope below
// the project's and a node below the root. Loading makes both; the scope is filled and started by RunContext.
class Scenes {
 public:
  using Installer = std::function<void(Scope& scope, ui::Node& root)>;

  Scenes(Scope& project, FrameLoop& loop, ui::Node& root) : _project(project), _loop(loop), _root(root) {}

  // `context` names the scene's scope.
  void Declare(std::string name, std::string context, Installer installer);

  // Both happen between frames, so a scene may ask for its own end. Single ends every other scene first.
  void Load(const std::string& name, ESceneMode mode, std::function<void()> completed);
  void Unload(const std::string& name, std::function<void()> completed);
  // Shows a loaded scene above the others.
  void SetActive(const std::string& name);

  bool HasContext(const std::string& context) const { return Find(context) != nullptr; }
  // Installs and starts the scope of a loaded scene. What fails in there is thrown.
  void RunContext(const std::string& context);
  // Calls with the scope of a loaded scene once it has started.
  Subscription WhenStarted(const std::string& context, std::function<void(Scope&)> callback);
  // The scope of a loaded scene, or nullptr.
  Scope* FindContext(const std::string& context) const;

  void UnloadAll();

 private:
  struct Declaration {
    std::string Context;
    Installer Install;
  };
  struct Scene {
    std::string Name;
    Declaration* Declared;
    std::unique_ptr<ui::Node> Root;
    std::unique_ptr<Scope> Context;
    CallList<Scope&> Started;
  };

  Scene* Find(const std::string& context) const;
  Scene& Require(const std::string& context) const;

  Scope& _project;
  FrameLoop& _loop;
  ui::Node& _root;
  std::map<std::string, Declaration> _declared;
  std::vector<std::unique_ptr<Scene>> _loaded;
};

}  // namespace engine
