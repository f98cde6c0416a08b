#pragma once
#include "engine/display/DisplayObject.h"

// Holds children; later ones lie above earlier ones. Its size is theirs; it is hit only where one of them is.
class Sprite : public DisplayObject {
public:
    ~Sprite() override;

    // On top, or at an index (0: the lowest). A child of another parent moves here; one of this parent only changes its place.
    // Entry events run inside the call: the object first, then its children.
    void add(Ref<DisplayObject> child, int index = -1);
    void addUnder(Ref<DisplayObject> child, const DisplayObject& sibling);
    void remove(DisplayObject& child, bool dispose = false);
    void removeAll(bool dispose = false);
    int count() const { return int(children.size()); }
    DisplayObject& at(int index) const;                 // throws when there is none
    int indexOf(const DisplayObject& child) const;      // −1: not a child
    DisplayObject* child(std::string_view name) const;  // null when there is none
    void swap(int one, int other);
    void sort(bool (*before)(const DisplayObject&, const DisplayObject&));  // stable

    bool scrolls = false;  // what lies in it passes the edge of the screen on purpose; a tour complains of others that do

    // Limits drawing, touches and size to a box of the own space.
    const std::optional<Box>& clipRect() const { return clip; }
    void setClipRect(std::optional<Box> v) { clip = v; }
    double clipWidth() const { return clip ? clip->w : 0; }  // for tweens: bars grow by it
    void setClipWidth(double v) {
        if (clip) clip->w = std::max(0.0, v);
    }

    Box content() const override;
    DisplayObject* hit(Point p) override;
    void draw(Painter&) override;
    void dispose() override;  // children first

    // Adds a control of the layout under the name that guides, tables and tests call it by.
    template <class T>
    Ref<T> control(const char* name, Ref<T> object) {
        add(object);
        named.emplace_back(name, object);
        return object;
    }
    // "icon,btn_main": the control btn_main of the control icon. Null when a name is unknown; asked for as a type, it throws.
    DisplayObject* find(std::string_view path);
    template <class T>
    T& control(std::string_view path) {
        if (auto* found = dynamic_cast<T*>(find(path))) return *found;
        missing(std::string(path).c_str());
    }

protected:
    virtual DisplayObject* part(std::string_view name);  // of a composed name: a list's row by its number

private:
    friend class DisplayObject;
    static void tell(DisplayObject& object, bool entered);
    std::vector<Ref<DisplayObject>> children;
    std::vector<std::pair<const char*, Ref<DisplayObject>>> named;
    std::optional<Box> clip;
};
