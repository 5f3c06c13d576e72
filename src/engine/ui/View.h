#pragma once

#include "engine/Hooks.h"
#include "engine/ui/Elements.h"

namespace ui {

// A piece of the screen with a template: a QML file named after the class, beside it. The class lists its
// elements as members, the template draws them:
//
//   class UnitCardView : public ui::View {
//    public:
//     ui::Text price{this, "price"};
//     ui::Button buy{this, "buy"};
//   };
//
//   ViewItem {
//       id: root
//       required property TextElement price
//       required property ButtonElement buy
//       UiText { element: root.price }
//       UiButton { element: root.buy }
//   }
//
// A view starts hidden; SetActive(true) shows it. The template is made when that happens first. Other views
// can be put below any of its elements. With ScreenItem as its root, a template covers all that lies below.
class View : public ui::Node, public engine::ILateDisposable {
  Q_OBJECT
  QML_NAMED_ELEMENT(ViewElement)
  QML_UNCREATABLE("made by the game")

 public:
  explicit View(Node* parent = nullptr);
  ~View() override;

  // Called once before the view is deleted, by its scope or by Destroy, while it is still whole.
  virtual void OnDestroy() {}
  void LateDispose() override { OnDestroy(); }

  // Whether a ScreenItem waits a moment before it comes or goes, in case it changes back.
  void SetLate(bool isLate) { _isLate = isLate; }

 protected:
  void Appear() override;
  bool IsPartOfTemplate() const override { return false; }
  void DropTemplate() override;
  void ShowItem(bool isShown) override;

 private:
  friend void Destroy(std::unique_ptr<View> view);

  QPointer<QObject> _template;
  bool _isBroken = false;
  bool _isLate = false;
};

// Takes a view off the screen at once and deletes it at the end of the frame, so that it may ask for this
// itself.
void Destroy(std::unique_ptr<View> view);

}  // namespace ui
