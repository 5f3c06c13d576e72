/*
 * Tests a container that builds objects and fills their constructor parameters from what is bound
 * in it or in its parent scope. The tests bind small classes, ask for one of them and compare a
 * text that it made from its parameters. The order of starting, ending and deleting is read from a
 * journal shared by all shops.
 */
#include "engine/Scope.h"

#include <gtest/gtest.h>

#include "engine/FrameLoop.h"

namespace {

using engine::Scope;

// Outside the fixture, since shops write to it from their destructors; SetUp empties it for each
// test.
std::vector<std::string> journal;

struct IShop {
  virtual ~IShop() = default;
  virtual std::string Name() const = 0;
};
// Bound in no test, to show what happens when something is absent.
struct IMissing {
  virtual ~IMissing() = default;
};
enum class EId { First, Second };

class Shop : public IShop, public engine::IInitializable, public engine::IDisposable {
 public:
  explicit Shop(std::string name) : _name(std::move(name)) {}
  ~Shop() override { journal.push_back("delete " + _name); }
  std::string Name() const override { return _name; }
  void Initialize() override { journal.push_back("start " + _name); }
  void Dispose() override { journal.push_back("end " + _name); }

 private:
  std::string _name;
};

// Takes one parameter of each kind: a reference, all bindings of an interface, a pointer that may
// stay null, the bus and the scope itself. Text shows what came in.
class Street {
 public:
  Street(const IShop& shop, std::vector<IShop*> shops, IMissing* missing, engine::SignalBus& bus,
         Scope& scope)
      : Text(shop.Name() + std::to_string(shops.size()) + (missing ? "?" : "") + scope.Name()) {
    (void)bus;
  }
  std::string Text;
};

class ScopeTest : public testing::Test {
 protected:
  void SetUp() override { journal.clear(); }
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  Scope _project{"Project", _loop};
};

TEST_F(ScopeTest, SuppliesEveryKindOfParameterFromTheNearestScope) {
  // With supplies the constructor's string, which isn't bound in the scope.
  _project.Bind<Shop>().As<IShop>().With(std::string("baker"));
  Scope scene("Scene", _project);
  scene.Bind<Street>().AsSelf();
  // One shop gives the 1, the missing interface leaves out the question mark, and the scope is the
  // nearest one, not Project.
  EXPECT_EQ(scene.Get<Street>().Text, "baker1Scene");
}

TEST_F(ScopeTest, StartsByOrderThenBindingAndEndsInReverse) {
  _project.Bind<Shop>().As<IShop>().With(std::string("a"));
  _project.Bind<Shop>().As<IShop>().With(std::string("b")).Order(-1);
  // InitializeOrder counts for starting alone. Starting goes by -2, -1, 0, so c, b, a. For ending,
  // c stands at 0 like a, which makes the order b, a, c and its reverse c, a, b. Deleting goes by
  // binding alone, in reverse.
  _project.Bind<Shop>().As<IShop>().With(std::string("c")).InitializeOrder(-2);
  _project.Start();
  _project.End();
  EXPECT_EQ(journal, (std::vector<std::string>{"start c", "start b", "start a", "end c", "end a", "end b",
                                               "delete c", "delete b", "delete a"}));
}

TEST_F(ScopeTest, IdentifiersTellBindingsOfOneInterfaceApart) {
  _project.Bind<Shop>().WithId(EId::First).As<IShop>().With(std::string("first"));
  _project.Bind<Shop>().WithId(EId::Second).As<IShop>().With(std::string("second"));
  struct Visitor {
    Visitor(engine::Identified<IShop, EId::Second> shop) : Name(shop->Name()) {}
    std::string Name;
  };
  _project.Bind<Visitor>().AsSelf();
  EXPECT_EQ(_project.Get<Visitor>().Name, "second");
  // Bindings with an identifier stay hidden from a search without one.
  EXPECT_EQ(_project.Find<IShop>(), nullptr);
}

TEST_F(ScopeTest, FactoriesWireWhatTheirArgumentsDontGive) {
  struct Sign {
    Sign(int number, IShop& shop) : Text(shop.Name() + std::to_string(number)) {}
    std::string Text;
  };
  struct Painter {
    explicit Painter(engine::Factory<Sign> signs) : Signs(signs) {}
    engine::Factory<Sign> Signs;
  };
  _project.Bind<Shop>().As<IShop>().With(std::string("baker"));
  _project.Bind<Painter>().AsSelf();
  // The 7 is handed to Create and goes to number; the shop comes from the scope.
  EXPECT_EQ(_project.Get<Painter>().Signs.Create(7)->Text, "baker7");
}

TEST_F(ScopeTest, AValueIsReboundByWhatAFactoryGivesOrStays) {
  _project.Bind<Shop>().As<IShop>().With(std::string("baker"));
  const IShop& baker = _project.Get<IShop>();
  // A factory that gives null leaves the former binding in force.
  _project.RebindValue<IShop>([](Scope&) -> IShop* { return nullptr; });
  EXPECT_EQ(&_project.Get<IShop>(), &baker);

  Shop butcher("butcher");
  _project.RebindValue<IShop>([&](Scope&) { return &butcher; });
  // The very object is handed out, not a copy, so it must outlive its use through the scope.
  EXPECT_EQ(&_project.Get<IShop>(), &butcher);
}

// Declared ahead because Hen and Egg name each other in their constructors, which is the circle to
// be found.
struct Egg;
struct Hen {
  explicit Hen(Egg&) {}
};
struct Egg {
  explicit Egg(Hen&) {}
};

TEST_F(ScopeTest, NamesTheClassesOfACircleAndWhatIsMissing) {
  _project.Bind<Hen>().AsSelf();
  _project.Bind<Egg>().AsSelf();
  try {
    _project.Get<Hen>();
    FAIL();
  } catch (const std::logic_error& error) {
    // The message lists the classes in the order in which they were asked for, beginning with Hen.
    EXPECT_NE(std::string(error.what()).find("Hen -> (anonymous namespace)::Egg -> "), std::string::npos)
        << error.what();
  }
  // Get throws for what isn't bound, where Find gives null.
  EXPECT_THROW(_project.Get<IMissing>(), std::logic_error);
}

}  // namespace
