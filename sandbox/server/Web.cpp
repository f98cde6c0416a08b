/*
 * Runs an HTTP server on a thread of its own and answers requests from state that the owner may
 * change meanwhile. A request reaches State::serve, which records it, waits if its path is told to
 * hang, and then tries a forced failure, a file, a set answer and the publisher, in that order.
 * One mutex covers the answers, files, calls and the publisher, which has no lock of its own. Paid
 * orders collect in the publisher until reportPayments hands them to the game server. The port
 * must be bound before the thread starts, and hanging requests woken before it is joined.
 */
#include "sandbox/server/Web.h"

#include "sandbox/server/Charging.h"
#include "sandbox/server/Exchange.h"

#include <httplib.h>

#include <algorithm>
#include <cctype>
#include <condition_variable>
#include <functional>
#include <mutex>
#include <set>
#include <thread>

namespace sandbox {
namespace {

const std::string filesFolder = "/files/", publisherFolder = "/publisher/";
const std::string forgottenPasswordPage = "/customer/account/forgotpassword/";
// Where the desktop client and the packaged ones ask whether their files are current.
constexpr const char* assetChecks[] = {"/vyx/check_assets.php", "/ctrl/check_assets.php"};

enum HttpStatus { httpOk = 200, httpNotFound = 404, httpUnavailable = 503 };

// The rest of a path that begins with the folder; empty for any other.
std::string within(const std::string& folder, const std::string& path) {
    return path.starts_with(folder) ? path.substr(folder.size()) : "";
}

// A missing parameter reads as an empty one, so callers refuse both with a single check.
std::string given(const Web::Call& call, const char* name) {
    auto found = call.query.find(name);
    return found == call.query.end() ? std::string() : found->second;
}

std::string page(const std::string& text) {
    return "<!doctype html><meta charset=\"utf-8\"><title>" + text + "</title><h1>" + text + "</h1>";
}

// As the client sends what is typed into its forms.
std::string asTheClientSends(std::string text) {
    text.erase(0, text.find_first_not_of(' '));
    text.erase(text.find_last_not_of(' ') + 1);
    std::ranges::transform(text, text.begin(), [](unsigned char letter) { return static_cast<char>(std::tolower(letter)); });
    return text;
}

// Expects text that has been through asTheClientSends: a capital letter counts as unfit here. Both
// bounds are included, so 6 and 30 characters pass.
bool isFitPassword(const std::string& text) {
    const bool hasOnlyTheirLetters = text.find_first_not_of("0123456789abcdefghijklmnopqrstuvwxyz@.") == text.npos;
    return hasOnlyTheirLetters && text.size() >= 6 && text.size() <= 30;
}

// The form that sets a new password, below what there is to say of the last try.
std::string passwordForm(const std::string& said) {
    auto field = [](const char* caption, const char* name, const char* type) {
        return "<p><label>" + std::string(caption) + "<br><input required name=\"" + name + "\" type=\"" + type + "\"></label>";
    };
    // The form names no action, so the browser posts it back to the path it came from, where
    // serve() tells a POST from the first GET.
    return page("找回密码") + "<p><b>" + said + "</b><form method=\"post\">" + field("邮箱", "email", "email") +
           field("验证码", "code", "text") + field("新密码", "password", "password") +
           field("再次输入新密码", "again", "password") + "<p><button>确定</button></form>";
}

// The publisher's accounts: a session, then registration, login and four ways to pay. Every answer is a JSON object, and
// a refusal has the member "error".
class Publisher {
public:
    explicit Publisher(const std::filesystem::path& file)
        : _file(
              file, [this](const std::string& email, const Json& entry) { _passwords[email] = entry.get<Password>(); },
              [this] { return Json(_passwords); }) {}

    // Even scripts that leave the accounts alone go through change(), so they too are refused when
    // the file cannot be saved.
    Json answer(const std::string& script, const Web::Call& call, const std::string& url) {
        return change([&] { return run(script, call, url); });
    }

    // No mail leaves: the code is always the one of the settings, as it is for the accounts of the game server.
    Json resetPassword(const Web::Call& call) {
        return change([&]() -> Json {
            // The new password is stored as the client will later send it at login, otherwise one
            // typed here with a capital would never match.
            const std::string password = asTheClientSends(given(call, "password"));
            auto account = _passwords.find(asTheClientSends(given(call, "email")));
            // A wrong code and an unknown address get the same reply. The code is compared as
            // text, so "0" put before the right number is refused.
            if (given(call, "code") != std::to_string(settings::verifyCode) || account == _passwords.end())
                return refusal("邮箱或验证码错误");
            if (!isFitPassword(password)) return refusal("密码应为6到30个字母、数字、@或英文句点");
            if (asTheClientSends(given(call, "again")) != password) return refusal("两次输入的密码不一致");
            account->second.set(password);
            return Json::object();
        });
    }

    // The page on which an order is paid, and the one that its link leads to.
    std::string paymentPage(const std::string& script, const std::string& order) {
        // An order gets into _unpaid only through pay(), so what is put into the link below
        // consists of digits, dashes and small letters.
        if (!_unpaid.contains(order)) return page("No such order");
        // The link is relative: from /publisher/pay.html it leads to /publisher/onlinepay/payment,
        // which serve() passes back here as the other script.
        if (script == "pay.html") return page("Payment") + "<a href=\"onlinepay/payment?order_id=" + order + "\">Pay</a>";
        // Moving the order out of _unpaid makes the payment count once; loading the page again
        // says "No such order".
        _unpaid.erase(order);
        paid.push_back(order);
        return page("Paid");
    }

    std::vector<std::string> paid;  // orders that the game server has not heard of

private:
    static Json refusal(const char* why) { return {{"error", why}}; }

    // What cannot be saved is not done.
    Json change(const std::function<Json()>& work) {
        Json reply;
        _file.update([&] {
            // Copied before the work runs, so that a failed save can put the accounts back and
            // replace the reply, even if the work itself succeeded.
            const auto before = _passwords;
            reply = work();
            if (_file.save()) return;
            _passwords = before;
            reply = refusal("服务器空间已满，无法保存");
        });
        return reply;
    }

    Json run(const std::string& script, const Web::Call& call, const std::string& url) {
        // The order of the checks matters. A session is opened before one is asked for, and
        // registration comes before the account is looked up, since a new address has none. Any
        // script name not handled by then is taken as a way to pay.
        if (script == "get_session_id.php") return openSession();
        const std::string email = given(call, "email"), password = given(call, "password");
        if (!_sessions.contains(given(call, "session_id"))) return refusal("Session expired");
        if (email.empty() || password.empty()) return refusal("请填写邮箱和密码");
        if (script == "reg.php") return enroll(email, password);
        auto account = _passwords.find(email);
        if (account == _passwords.end() || !account->second.matches(password)) return refusal("邮箱或密码错误");
        if (script == "login.php") return {{"email", email}};
        return pay(script, call, url);
    }

    Json openSession() {
        // Sessions are never removed, so the count plus one is always a new number: "session1",
        // then "session2".
        const std::string session = "session" + std::to_string(_sessions.size() + 1);
        _sessions.insert(session);
        return {{"session_id", session}};
    }

    Json enroll(const std::string& email, const std::string& password) {
        if (_passwords.contains(email)) return refusal("该邮箱已经注册");
        _passwords[email].set(password);
        return {{"email", email}};
    }

    // A card and the publisher's points pay at once; the other ways lead to a page.
    Json pay(const std::string& script, const Web::Call& call, const std::string& url) {
        const std::string order = given(call, "order_id");
        // The order number is later put unescaped into an address and a page, so only characters
        // that need no escaping there are let through. An empty one is refused as well.
        if (order.empty() || order.find_first_not_of("0123456789-abcdefghijklmnopqrstuvwxyz") != order.npos)
            return refusal("没有这个订单");
        const bool byCard = script == "pay_mycard_ingame.php";
        if (byCard && (given(call, "cardno") != settings::cardNumber || given(call, "cardpwd") != settings::cardPassword))
            return refusal("卡号或密码错误");
        // These two ways put the order straight into paid. For any other script it waits in
        // _unpaid until its page is followed: order "12-ab" gets a url that ends in
        // "/publisher/pay.html?order_id=12-ab".
        if (byCard || script == "pay_kelv_point.php") {
            paid.push_back(order);
            return {{"order_id", order}};
        }
        _unpaid.insert(order);
        return {{"order_id", order}, {"url", url + "pay.html?order_id=" + order}};
    }

    std::set<std::string> _unpaid;  // orders whose page is open
    std::set<std::string> _sessions;
    std::map<std::string, Password> _passwords;
    // Declared after _passwords because its callbacks use that map: members are built in this
    // order and destroyed in reverse, so the map outlives the file object.
    SharedFile _file;
};

}  // namespace

struct Web::State {
    // What a path is told to do. An empty text means that no answer is set and serve() goes on to
    // its built-in pages; failures counts the requests still to be refused.
    struct Answer {
        std::string text;
        int status = httpOk, failures = 0;
        bool hangs = false;
    };

    explicit State(const std::filesystem::path& file) : publisher(file) {}

    // Guards the members from answers to ending. The port is written before the thread starts and
    // not changed afterwards, so it is read without the lock.
    mutable std::mutex mutex;
    std::condition_variable changed;
    std::map<std::string, Answer> answers;
    std::map<std::string, File> files;
    std::vector<Call> calls;
    Publisher publisher;
    bool ending = false;
    int port = 0;
    httplib::Server http;
    std::thread thread;

    void serve(const httplib::Request& request, httplib::Response& response, const std::string& url);
    void download(const File& file, httplib::Response& response);
};

Web::Web(int port, int gamePort, const std::filesystem::path& file) : _state(std::make_unique<State>(file)) {
    State& state = *_state;
    auto handler = [this](const httplib::Request& request, httplib::Response& response) {
        // url() is called for each request rather than once here, because the port is not known
        // until it has been bound below.
        _state->serve(request, response, url());
    };
    state.http.Get(".*", handler).Post(".*", handler);
    state.http.set_keep_alive_max_count(1);  // an idle connection would hold up the end
    // The library would share the port with another program that listens there.
    state.http.set_socket_options([](socket_t socket) {
        // SO_REUSEADDR is still wanted: it lets a restarted server take its port while closed
        // connections of the last run linger.
        int yes = 1;
        setsockopt(socket, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    });
    // Binding happens here and not on the thread, so a failure can be thrown to the caller, and
    // before any thread exists that would have to be joined. bind_to_any_port gives the chosen
    // port or a negative number, bind_to_port only success or failure.
    state.port = port ? port : state.http.bind_to_any_port(settings::host);
    if (port ? !state.http.bind_to_port(settings::host, port) : state.port < 0)
        throw std::runtime_error("cannot listen on port " + std::to_string(port) + " for the web scripts");

    // The middle of both server lines. With game port 7000 the first line reads "望月湾|1|", the
    // host, then "|7000|2|".
    std::string game = std::string("|") + settings::host + "|" + std::to_string(gamePort);
    answer("/ctrl/servers.php", "望月湾|1" + game + "|2|\n晨星湾|2" + game + "|4|今日新开\n");
    answer("/ctrl/check.php", "ok");
    for (const char* path : assetChecks)
        answer(path, "ok");
    answer("/push.php", "ok");
    answer("/charge.php", "success");
    state.thread = std::thread([&state] { state.http.listen_after_bind(); });
    while (!state.http.is_running())  // stopping it earlier would be lost
        std::this_thread::yield();
}

Web::~Web() {
    {
        // Set under the lock, so that a request cannot test the flag, miss the notification and
        // then sleep on.
        std::lock_guard lock(_state->mutex);
        _state->ending = true;
    }
    _state->changed.notify_all();
    // Requests that hang must be woken first: the listening thread waits for its workers before it
    // ends, and join() would wait with it.
    _state->http.stop();
    _state->thread.join();
}

void Web::State::serve(const httplib::Request& request, httplib::Response& response, const std::string& url) {
    std::unique_lock lock(mutex);
    // httplib gathers the query string and the fields of a posted form in params, so GET and POST
    // look alike from here on.
    Call call{request.path, {request.params.begin(), request.params.end()}};
    // Recorded before the wait, so calls() shows a request even while it hangs.
    calls.push_back(call);
    // Creates an empty entry for a path that has none. The reference survives the wait, during
    // which the lock is released, because a std::map does not move its elements when others are
    // added.
    Answer& answer = answers[request.path];
    changed.wait(lock, [&] { return !answer.hangs || ending; });
    const std::string file = within(filesFolder, request.path);
    const std::string script = within(publisherFolder, request.path);
    // After fail(path, 2) two requests get the error page and the third is answered as usual.
    if (answer.failures > 0) {
        --answer.failures;
        response.status = httpUnavailable;
        response.set_content(page("Try again"), "text/html");
    } else if (files.contains(file)) {
        download(files[file], response);
    } else if (!answer.text.empty()) {
        response.status = answer.status;
        response.set_content(answer.text, answer.text.starts_with("<!doctype") ? "text/html" : "text/plain; charset=utf-8");
    } else if (script == "pay.html" || script == "onlinepay/payment") {
        response.set_content(publisher.paymentPage(script, call.query["order_id"]), "text/html");
    } else if (request.path == forgottenPasswordPage) {
        // A first visit has nothing to report; the empty error merely selects the form instead of
        // the page that says it is done.
        const Json reply = request.method == "POST" ? publisher.resetPassword(call) : Json{{"error", ""}};
        const bool isDone = !reply.contains("error");
        response.set_content(isDone ? page("密码已修改，请回到游戏登录") : passwordForm(reply["error"]), "text/html");
    } else if (!script.empty()) {
        Json reply = publisher.answer(script, call, url + publisherFolder);
        // A refusal goes out with the ordinary success status as well; the client has to look for
        // "error".
        response.set_content(reply.dump(), "application/json");
    } else {
        response.status = httpNotFound;
        response.set_content(page("Not found"), "text/html");
    }
}

void Web::State::download(const File& file, httplib::Response& response) {
    if (!file.cut) return response.set_content(file.bytes, "application/octet-stream");
    // The half is copied into the provider because httplib calls it after serve() has returned and
    // released the lock, when update() may already have replaced the files.
    auto sendHalf = [half = file.bytes.substr(0, file.bytes.size() / 2)](size_t offset, size_t, httplib::DataSink& sink) {
        return offset == 0 && sink.write(half.data(), half.size());
    };
    // Announces the full size but delivers half. Of 10 bytes, 5 are sent; the next call has offset
    // 5 and returns false, which makes httplib break off the transfer.
    response.set_content_provider(file.bytes.size(), "application/octet-stream", sendHalf);
}

int Web::port() const { return _state->port; }

std::string Web::url(const std::string& path) const {
    return std::string("http://") + settings::host + ":" + std::to_string(port()) + path;
}

void Web::answer(const std::string& path, const std::string& text, int status) {
    std::lock_guard lock(_state->mutex);
    // Replaces the whole entry, so pending failures and a hang are cancelled too, and requests
    // waiting on the path go on with the new text. An empty text brings back the built-in
    // behaviour.
    _state->answers[path] = {text, status};
    _state->changed.notify_all();
}

void Web::fail(const std::string& path, int times) {
    std::lock_guard lock(_state->mutex);
    // Leaves the text as it is, so the earlier answer returns once the failures are used up; 0
    // cancels them.
    _state->answers[path].failures = times;
}

void Web::hang(const std::string& path) {
    std::lock_guard lock(_state->mutex);
    _state->answers[path].hangs = true;
}

std::vector<Web::Call> Web::calls() const {
    std::lock_guard lock(_state->mutex);
    return _state->calls;
}

void Web::reportPayments(Server& server) {
    if (!server.saves()) return;  // they wait until a player's request could be saved again
    std::unique_lock lock(_state->mutex);
    // The list is taken out and the lock released, so web requests are not held up while the game
    // server works.
    auto orders = std::exchange(_state->publisher.paid, {});
    lock.unlock();
    // Orders for which the change returns true are done with; the others stay. The predicate
    // credits as it tests, which works because it is applied once to each order.
    std::erase_if(orders, [&](const std::string& order) { return server.change([&] { creditOrder(server, order); }); });
    lock.lock();
    // What remains goes behind the orders paid meanwhile: with A and B taken, B kept and C newly
    // paid, the list becomes C, B.
    std::ranges::copy(orders, std::back_inserter(_state->publisher.paid));
}

void Web::update(int version, std::map<std::string, File> updated) {
    std::string descriptor = std::to_string(version) + "\r\n" + url(assetChecks[0]);
    // A digest given by the caller goes in as it stands, so the descriptor can be made to disagree
    // with the bytes.
    for (const auto& [path, file] : updated)
        descriptor += "\r\n" + path + " " + (file.digest.empty() ? md5(file.bytes) : file.digest);
    // Added after the loop, so the descriptor does not list itself.
    updated["update.txt"] = {descriptor};
    for (const char* path : assetChecks)
        answer(path, "update_assets|" + url(filesFolder));
    // Taken only now, since answer() locks the same mutex and a std::mutex cannot be locked twice
    // by one thread. The files of an earlier update are dropped.
    std::lock_guard lock(_state->mutex);
    _state->files = std::move(updated);
}

}  // namespace sandbox
