#pragma once
#include <set>
#include "game/framework/Dialog.h"

// How a dialog is opened, beside its parameter.
struct OpenOptions {
    ParameterCallback okFun, cancelFun;
    Callback<> gone;   // called when the dialog has ended, but not when it makes way for itself after a lost connection
    bool mask = true;  // darkens what lies below
    double al = 1;     // the final alpha of the mask, which is half black
};

// Keeps the open dialogs, one of a class, each above its mask. Only the newest is visible, and those that ask to stay.
class DialogMgr : public Object {
public:
    void init(Ref<Sprite> layer) { container = layer; }

    // Opens it above all others but an urgent one. None while the app rests in the background, and for a class that nobody
    // knows. One that is shown already is returned as it is.
    Ref<Dialog> open(const Class& dialogClass, Value parameter = {}, OpenOptions options = {});
    Ref<Dialog> open(std::string_view name, Value parameter = {}, OpenOptions options = {});
    template <class T>
    Ref<T> open(Value parameter = {}, OpenOptions options = {}) {
        return static_cast<T*>(open(Class::of<T>(), std::move(parameter), std::move(options)).get());
    }
    void closeDialog(std::string_view name);  // as its own close does
    void deleteDlg(Dialog& dialog);           // at once, without the closing tween
    void deleteDlgByClass(std::string_view name);
    void closeAllDialog();
    void closeAllButMessage();  // the message box stays until it is read

    Ref<Dialog> getDlg(std::string_view name) const;
    template <class T>
    Ref<T> getDlg() const {
        return static_cast<T*>(getDlg(Class::of<T>().name).get());
    }
    bool isShow(std::string_view name) const;
    Dialog* getTopDialog() const;  // null when a mask or a pop-up is on top
    bool isEmpty() const { return listed.empty(); }
    bool cityIsFree() const;  // the city, with nothing above it
    void isVisibleDialogs(bool flag);

    // After a lost connection: every open dialog, in place and without sound or tween, each as its own `renew` says.
    void renew();
    void openAgain(Dialog& dialog);  // closes it and opens it anew, in the same state and at the same place

    // The open dialogs with what opens them again, oldest first.
    std::vector<std::pair<const Class*, Value>> currDialogs() const;

    Signal<> onOpening;  // before each: what lies above the dialogs makes room

private:
    struct Live {
        const Class* type;
        Ref<Dialog> dialog;
        Ref<DisplayObject> under;
        OpenOptions options;
    };
    Live* find(std::string_view name);
    const Live* find(std::string_view name) const { return const_cast<DialogMgr*>(this)->find(name); }
    void putUnder(Live& live, const OpenOptions& options);
    void closed(Event& event);
    void reopenChat();
    void showTop();
    void liftUrgent();
    Ref<Sprite> container;
    std::vector<Live> live;
    std::vector<Ref<Dialog>> listed;  // in opening order
};
inline DialogMgr& dialogs() { return instance<DialogMgr>(); }
