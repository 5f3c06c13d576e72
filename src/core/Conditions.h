#pragma once

#include <memory>
#include <vector>

// Questions and steps about one value, to be put together from smaller ones.
namespace core {

template <class T>
class ICondition {
 public:
  virtual ~ICondition() = default;
  virtual bool Satisfied(const T& obj) const = 0;
};

template <class T>
using ConditionPtr = std::shared_ptr<const ICondition<T>>;
template <class T>
using Conditions = std::vector<ConditionPtr<T>>;

// A condition over a list. A list that is handed over may grow later; what joins is asked too.
template <class T>
class AListCondition : public ICondition<T> {
 public:
  explicit AListCondition(std::shared_ptr<const Conditions<T>> conditions)
      : _conditions(std::move(conditions)) {}
  explicit AListCondition(Conditions<T> conditions)
      : _conditions(std::make_shared<const Conditions<T>>(std::move(conditions))) {}

 protected:
  // Asks in order until one answers like this.
  bool AnyAnswers(bool answer, const T& obj) const {
    return std::any_of(_conditions->begin(), _conditions->end(),
                       [&](const ConditionPtr<T>& condition) { return condition->Satisfied(obj) == answer; });
  }

 private:
  std::shared_ptr<const Conditions<T>> _conditions;
};

template <class T>
class AllOfCondition : public AListCondition<T> {
 public:
  using AListCondition<T>::AListCondition;
  bool Satisfied(const T& obj) const override { return !this->AnyAnswers(false, obj); }
};

template <class T>
class AnyOfCondition : public AListCondition<T> {
 public:
  using AListCondition<T>::AListCondition;
  bool Satisfied(const T& obj) const override { return this->AnyAnswers(true, obj); }
};

template <class T>
class NonOfCondition : public AListCondition<T> {
 public:
  using AListCondition<T>::AListCondition;
  bool Satisfied(const T& obj) const override { return !this->AnyAnswers(true, obj); }
};

template <class T>
class AndCondition : public AllOfCondition<T> {
 public:
  AndCondition(ConditionPtr<T> a, ConditionPtr<T> b)
      : AllOfCondition<T>(Conditions<T>{std::move(a), std::move(b)}) {}
};

template <class T>
class OrCondition : public AnyOfCondition<T> {
 public:
  OrCondition(ConditionPtr<T> a, ConditionPtr<T> b)
      : AnyOfCondition<T>(Conditions<T>{std::move(a), std::move(b)}) {}
};

template <class T>
class ISequence {
 public:
  virtual ~ISequence() = default;
  virtual void Invoke(const T& obj) = 0;
};

// Passes a value to its steps, one after the other. What one throws ends the walk.
template <class T>
class Sequence : public ISequence<T> {
 public:
  Sequence& Add(std::shared_ptr<ISequence<T>> sequence) {
    _sequences.push_back(std::move(sequence));
    return *this;
  }
  Sequence& AddRange(const std::vector<std::shared_ptr<ISequence<T>>>& sequences) {
    _sequences.insert(_sequences.end(), sequences.begin(), sequences.end());
    return *this;
  }
  void Invoke(const T& obj) override {
    for (const auto& sequence : _sequences) sequence->Invoke(obj);
  }

 private:
  std::vector<std::shared_ptr<ISequence<T>>> _sequences;
};

}  // namespace core
