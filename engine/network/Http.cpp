/*
 * Runs web requests through libcurl side by side without blocking the caller. request() wraps each
 * one in a Transfer and hands it to the shared Requests object, which sets up a curl handle and
 * lists it. curl gets to work only inside serveRequests(), which therefore has to be called again
 * and again. Each pass lets curl move bytes, records what has ended, reports progress, fails what
 * stays silent and delivers replies, so callbacks run there and not in request().
 */
#include "engine/network/Http.h"
#include <curl/curl.h>
#include <list>
#include "engine/core/Clock.h"
#include "engine/core/Text.h"

namespace {
// In bytes. The longest answer names all servers, a hundred bytes each.
constexpr size_t longestAnswer = 1u << 20, longestFile = 1u << 30;
constexpr int longestWait = 120'000;  // for the whole answer of a script, in milliseconds

// curl holds bare pointers to this object, so it must live until release() has taken the handle
// from curl; the shared pointer in the list sees to that.
struct Transfer {
    HttpRequest what;
    Callback<const HttpReply&> then;
    Callback<double, double> progress;
    HttpReply reply;
    CURL* handle = nullptr;
    double told = 0;
    bool over = false;
    std::int64_t sentAt = 0;
    size_t heard = 0;  // bytes of the body at the last look, and since when there are so many
    std::int64_t heardSince = 0;

    size_t longest() const { return what.isFile ? longestFile : longestAnswer; }
    bool orphaned() const { return then && then.owner.ended(); }
    // Asks the handle, so it has to run before release(). To curl a 404 is a success, hence the
    // test of the status: ok is false, the error is "status 404" and the body is kept.
    void finish(CURLcode result) {
        long status = 0, bytesSent = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        curl_easy_getinfo(handle, CURLINFO_REQUEST_SIZE, &bytesSent);
        reply.wasSent = bytesSent > 0;
        reply.status = int(status);
        reply.ok = result == CURLE_OK && status < 400;
        if (result != CURLE_OK)
            reply.error = curl_easy_strerror(result);
        else if (!reply.ok)
            reply.error = "status " + std::to_string(status);
        if (reply.ok && !what.isFile && trimmed(reply.body).starts_with('<')) refusePage();
        over = true;
    }
    // Some networks put a login page of their own in the place of every answer.
    void refusePage() {
        reply.ok = false;
        reply.body.clear();
        reply.error = "a web page instead of an answer";
    }
    // A line that has died tells nobody, and whoever waits for the reply would wait for ever.
    void failWhenSilent(std::int64_t now) {
        if (!sentAt) sentAt = now;
        // Only a change in the body's size restarts the wait. With timeoutSeconds 30, a body that
        // reached 500 bytes at 10,000 ms and still has 500 at 40,000 ms fails.
        if (!heardSince || reply.body.size() != heard) heardSince = now;
        heard = reply.body.size();
        const bool isSilent = double(now - heardSince) >= what.timeoutSeconds * 1000;
        const bool isEndless = !what.isFile && now - sentAt >= longestWait;
        // What curl has ended in this same pass keeps its own result, and a refused address has no
        // handle to ask.
        if (!over && (isSilent || isEndless)) finish(CURLE_OPERATION_TIMEDOUT);
    }
    void tellProgress() {
        curl_off_t soFar = 0, total = 0;
        curl_easy_getinfo(handle, CURLINFO_SIZE_DOWNLOAD_T, &soFar);
        curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &total);
        if (!progress || progress.owner.ended() || double(soFar) == told) return;
        told = double(soFar);
        // curl gives −1 for an unknown length, which is told as 0.
        Turn::run("web progress", [&] { progress(told, double(std::max<curl_off_t>(total, 0))); });
    }
};

// curl calls this inside serve(). Taking less than was offered makes it abort the transfer, so a
// body beyond its limit becomes a failed reply.
size_t receive(char* bytes, size_t one, size_t count, void* transfer) {
    auto& asked = *static_cast<Transfer*>(transfer);
    auto& body = asked.reply.body;
    if (body.size() + one * count > asked.longest()) return 0;
    body.append(bytes, one * count);
    return one * count;
}

class Requests : public Object {
public:
    Requests() : multi(curl_multi_init()) {
#if CURL_AT_LEAST_VERSION(8, 20, 0)
        curl_multi_setopt(multi, CURLMOPT_QUICK_EXIT, 1L);  // its look-ups belong to all requests together
#endif
    }
    // What is still open ends without a callback. Each handle has to leave the multi handle before
    // that is cleaned up.
    ~Requests() override {
        for (auto& t : transfers)
            release(*t);
        curl_multi_cleanup(multi);
    }
    void add(std::shared_ptr<Transfer> t) {
        // Listed before the address is checked, so that a refused one is also answered by the next
        // serve().
        transfers.push_back(t);
        if (!isWebAddress(t->what.url)) {
            t->reply.error = "not a web address";
            t->over = true;
            return;
        }
        std::string fields;
        for (auto& [name, value] : t->what.fields)
            fields += (fields.empty() ? "" : "&") + percentEncoded(name) + "=" + percentEncoded(value);
        auto url = t->what.url;
        // Fields a = "1" and b = "x y" become a=1&b=x%20y, joined with "&" if the address already
        // has a query.
        if (!t->what.post && !fields.empty()) url += (url.find('?') == url.npos ? "?" : "&") + fields;

        auto* c = t->handle = curl_easy_init();
        curl_easy_setopt(c, CURLOPT_URL, url.c_str());
        if (isThisMachine(url)) curl_easy_setopt(c, CURLOPT_PROXY, "");  // whatever proxy the environment names
        if (t->what.post) {
            // The size comes first because COPYPOSTFIELDS copies that many bytes; the copy is
            // needed because fields ends with this function.
            curl_easy_setopt(c, CURLOPT_POSTFIELDSIZE, long(fields.size()));
            curl_easy_setopt(c, CURLOPT_COPYPOSTFIELDS, fields.c_str());
        }
        bool secure = curl_strnequal(url.c_str(), "https", 5);
        curl_easy_setopt(c, CURLOPT_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(c, CURLOPT_REDIR_PROTOCOLS_STR, secure ? "https" : "http,https");
        curl_easy_setopt(c, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(c, CURLOPT_MAXREDIRS, 10L);
        curl_easy_setopt(c, CURLOPT_NOSIGNAL, 1L);
        // On a line that was used before, what got no answer would be sent again, and a payment made twice.
        if (!t->what.isFile) curl_easy_setopt(c, CURLOPT_FRESH_CONNECT, 1L);
        curl_easy_setopt(c, CURLOPT_QUICK_EXIT, 1L);  // letting go of a request never waits for a name server
        curl_easy_setopt(c, CURLOPT_WRITEFUNCTION, receive);
        curl_easy_setopt(c, CURLOPT_WRITEDATA, t.get());
        curl_easy_setopt(c, CURLOPT_PRIVATE, t.get());
        curl_multi_add_handle(multi, c);
    }
    void serve() {
        int running = 0, left = 0;
        curl_multi_perform(multi, &running);
        while (auto* message = curl_multi_info_read(multi, &left)) {
            Transfer* t = nullptr;
            curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &t);
            if (message->msg == CURLMSG_DONE) t->finish(message->data.result);
        }
        // The copied pointers also keep a transfer alive after it has left the list, until its
        // callback has returned.
        for (auto& t : std::vector(transfers.begin(), transfers.end())) {  // a callback may send the next one
            if (t->handle && !t->orphaned()) t->tellProgress();
            t->failWhenSilent(systemClock().milliseconds());
            if (!t->over && !t->orphaned()) continue;
            release(*t);
            transfers.remove(t);
            if (t->then && !t->orphaned()) Turn::run("a web reply", t->then.owner.get(), [&] { t->then(t->reply); });
        }
    }
    size_t size() const { return transfers.size(); }

private:
    void release(Transfer& t) {
        if (!t.handle) return;
        curl_multi_remove_handle(multi, t.handle);
        curl_easy_cleanup(std::exchange(t.handle, nullptr));
    }
    CURLM* multi;
    std::list<std::shared_ptr<Transfer>> transfers;
};
}  // namespace

void request(HttpRequest what, Callback<const HttpReply&> then, Callback<double, double> progress) {
    auto transfer = std::make_shared<Transfer>();
    transfer->what = std::move(what);
    transfer->then = std::move(then);
    transfer->progress = std::move(progress);
    instance<Requests>().add(std::move(transfer));
}
// Also counts requests that are over but whose reply has not been delivered yet.
int openRequests() { return int(instance<Requests>().size()); }
void serveRequests() {
    Turn turn;
    instance<Requests>().serve();
}
std::string percentEncoded(std::string_view text) {
    // curl takes a length of 0 as an order to measure the text itself, and a view need not end in
    // a zero byte.
    if (text.empty()) return "";
    std::unique_ptr<char, decltype(&curl_free)> encoded(curl_easy_escape(nullptr, text.data(), int(text.size())), curl_free);
    return encoded ? encoded.get() : "";
}
bool isWebAddress(std::string_view url) {
    for (std::string_view scheme : {"http://", "https://"})
        if (url.size() > scheme.size() && curl_strnequal(url.data(), scheme.data(), scheme.size())) return true;
    return false;
}
// False only when what was asked is https and the address is not.
bool isAsSafe(std::string_view address, std::string_view asked) {
    auto isSecure = [](std::string_view url) { return lowerCase(url).starts_with("https://"); };
    return isSecure(address) || !isSecure(asked);
}
bool isThisMachine(std::string_view address) {
    if (auto scheme = address.find("://"); scheme != address.npos) address.remove_prefix(scheme + 3);
    auto host = address.substr(0, address.find_first_of(":/"));
    return host == "localhost" || host.starts_with("127.") || address.starts_with("[::1]");
}
