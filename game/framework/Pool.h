#pragma once
#include <map>
#include <vector>
#include "engine/core/Object.h"

// Keeps idle objects for their next use, under the name of their class or under an alias. Whoever filled it empties it.
class Pool : public Object {
public:
    void setObj(Ref<Object> object, std::string_view alias = "");  // twice counts once

    // Takes out the one that was stored last; none when there is none.
    Ref<Object> getObj(std::string_view key);
    template <class T>
    Ref<T> getObj() {
        return dynamic_cast<T*>(getObj(className(typeid(T))).get());
    }

    // These end the idle objects for good.
    void delObjs(std::string_view key);
    template <class T>
    void delObjs() {
        delObjs(className(typeid(T)));
    }
    void delAllObjs();
    void dispose() override;

private:
    std::map<std::string, std::vector<Ref<Object>>, std::less<>> idle;  // no list is empty
};
inline Pool& objectPool() { return instance<Pool>(); }

// What the pool knows of a `Pooled` object.
class Reusable {
public:
    virtual ~Reusable() = default;
    void customDispose() { isFinal = true; }  // the next `dispose` really ends it

protected:
    bool isFinal = false;
};

// The base of a display class whose `dispose` sends the object to the pool: `class RankRow : public Pooled<Row>`.
template <class Base>
class Pooled : public Base, public Reusable {
public:
    using Base::Base;
    void dispose() override {
        if (isFinal) return Base::dispose();
        objectPool().setObj(this);
        this->removeFromParent();
    }
};
