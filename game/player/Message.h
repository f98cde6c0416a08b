#pragma once
#include "game/framework/EventType.h"
#include "game/framework/ReplyTips.h"
#include "game/protocol/DataBase.h"

// The base of those who handle what the server says, from the start of the program to its end. What they ask of the server
// belongs to one account and one connection: `clear` must let go of every request that waits for its reply.
class Message : public Object {
public:
    // The waiting overlay lies over the screen until the reply comes, whoever hears it; screens send this way too.
    // Tells whether the request went out: only then may something wait for the reply.
    static bool sendMessage(const Ref<DataBase>& request, bool isShowloader = true);
    static void showLoader(int cmd);
    static void removeLoader(int cmd);  // when it was shown for this command, and no other reply is awaited
    static void forgetLoaders();        // no reply will come any more
    static bool awaits(int cmd);        // such a request is under way, and so it is not sent again

    static void dispatch(std::string_view event, Value data = {}) { ViewDispatcher::dispatch(event, std::move(data)); }
    static void addTips(std::string_view id);       // the id itself when it has no text
    static void addTips(int code, ReplyTips tips);  // as those of `Clickable`
    static void addTips(int code, ReplyTips tips, std::string_view otherwise);
    static std::string getLangue(std::string_view id);

    virtual void clear() {}  // logout, and mostly also a new connection

protected:
    void construct() override;
    virtual void addListenerHandler() = 0;  // the place for `addHandler`
    virtual void init() {}

    // Forgets what was asked for, as the replies were lost with the connection. Where a message alone seems to have refused
    // something it is still known, for on some servers the answer to a ping overtakes a slow reply.
    virtual void stopWaiting() {}

    template <class C, class R>
    void addHandler(void (C::*handler)(Ref<R>)) {
        addHandler(R::CMD, handler);
    }
    template <class F>
    void addHandler(int command, F handler) {
        addHandler(std::to_string(command), handler);
    }
    template <class F>
    void addHandler(const std::string& event, F handler) {
        instance<ViewDispatcher>().listen(event, {this, handler});
    }
};
