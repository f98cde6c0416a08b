/*
 * Tests sockets and web requests against real servers on this machine: a plain blocking peer for
 * exact control of the bytes, and an HTTP server on a thread of its own for whole replies. The
 * code under test does its work inside serveSockets() and serveRequests(), so a test calls these
 * in a loop until the events it waits for have come. Long waits use a clock that the test moves,
 * which must be set back before the next test. The last test puts requests, settings and storage
 * together to fetch and check an update package.
 */
#include <arpa/inet.h>
#include <dlfcn.h>
#include <gtest/gtest.h>
#include <httplib.h>
#include <netdb.h>
#include <openssl/evp.h>
#include <openssl/pem.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>
#include <atomic>
#include <thread>
#include "engine/core/Build.h"
#include "engine/core/Clock.h"
#include "engine/core/Settings.h"
#include "engine/core/Timer.h"
#include "engine/device/Native.h"
#include "engine/network/Http.h"
#include "engine/network/Socket.h"
#include "tests/engine/Folders.h"

namespace {
// The other side, in plain calls that wait.
class Peer {
public:
    // Port 0 lets the system choose a free one, which getsockname() then reads back. A peer that
    // doesn't listen still holds its port, so calls to it are refused.
    explicit Peer(bool listens = true) {
        sockaddr_in address{AF_INET, 0, {htonl(INADDR_LOOPBACK)}, {}};
        socklen_t size = sizeof address;
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        if (listens) listen(listener, 4);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        port = ntohs(address.sin_port);
    }
    ~Peer() {
        hangUp();
        close(listener);
    }
    // Waits until somebody calls, so the code under test must have started its connection before.
    // The system completes a connection by itself, which is why the caller can be connected
    // already.
    void answer() {
        hangUp();
        line = accept(listener, nullptr, nullptr);
    }
    void hangUp() {
        // Puts -1 in its place first, so a second call or the destructor doesn't close a number
        // that may belong to another socket by then.
        if (line >= 0) close(std::exchange(line, -1));
    }
    void say(std::string_view words) { ASSERT_EQ(send(line, words.data(), words.size(), 0), ssize_t(words.size())); }
    // Waits for the full count. Fewer bytes come back if the other side ends early, and none if
    // reading fails.
    std::string hear(size_t bytes) {
        std::string words(bytes, 0);
        words.resize(size_t(std::max<ssize_t>(0, recv(line, words.data(), bytes, MSG_WAITALL))));
        return words;
    }
    int listener = socket(AF_INET, SOCK_STREAM, 0), line = -1, port = 0;
};

// One whose queue is full: it answers nobody who calls.
class BusyPeer : public Peer {
public:
    BusyPeer() {
        // The base class already listens with room for four; a second call shrinks that.
        listen(listener, 0);  // then a single caller fills it
        sockaddr_in address{AF_INET, htons(std::uint16_t(port)), {htonl(INADDR_LOOPBACK)}, {}};
        // This call fills the queue, and as nobody accepts it, later ones get no answer.
        connect(caller, reinterpret_cast<sockaddr*>(&address), sizeof address);
    }
    ~BusyPeer() { close(caller); }

private:
    int caller = socket(AF_INET, SOCK_STREAM, 0);
};

// Writes down what a connection tells.
class Diary : public Object {
public:
    // Signs up for all four events in one text, so a test can compare their order as well as their
    // content. Received bytes stand in quotes.
    explicit Diary(Socket& of) : socket(of) {
        of.onConnect.add({this, [this] { told += "connected "; }});
        of.onData.add({this, [this] { told += "\"" + socket.readAll() + "\" "; }});
        of.onClose.add({this, [this] { told += "closed "; }});
        of.onError.add({this, [this](const std::string&) { told += "failed "; }});
    }
    std::string until(std::string_view end) {  // serves until it stands there
        // Gives up after 5000 rounds of about a millisecond, so a missing event fails the
        // comparison instead of hanging the test.
        for (int i = 0; i < 5000 && told.find(end) == told.npos; ++i) {
            serveSockets();
            usleep(1000);
        }
        // Hands over the text and empties it, so the next call shows just what is new.
        return std::exchange(told, "");
    }
    Socket& socket;
    std::string told;
};

class SlowClock : public Clock {
public:
    // Keeps a reference, so the test moves time by changing its own variable, which has to outlive
    // the clock.
    explicit SlowClock(std::int64_t& now) : now(now) {}
    std::int64_t milliseconds() override { return now; }
    std::int64_t& now;
};
}  // namespace

TEST(Socket, tellsWhatHappenedInOrder) {
    Peer peer;
    Socket socket;
    Diary diary(socket);
    socket.connect("127.0.0.1", peer.port);
    // connect() returns before the connection stands; that is learnt while serving.
    EXPECT_FALSE(socket.connected());
    EXPECT_THROW(socket.write("too early"), Missing);
    EXPECT_EQ(diary.until("connected"), "connected ");
    peer.answer();

    Object echo;  // writes from inside the data event
    socket.onData.add({&echo, [&] { socket.write("heard"); }}, true);
    peer.say("hello");
    EXPECT_EQ(diary.until("hello"), "\"hello\" ");
    EXPECT_EQ(peer.hear(5), "heard");

    peer.say("last words");
    // The words and the end may arrive together. The words have to be told first, or they would be
    // lost.
    peer.hangUp();
    EXPECT_EQ(diary.until("closed"), "\"last words\" closed ");
    EXPECT_FALSE(socket.connected());
}

TEST(Socket, keepsQuietAboutWhatItEndedItself) {
    Peer first, second;
    Socket socket;
    Diary diary(socket);
    socket.connect("127.0.0.1", first.port);
    diary.until("connected");
    first.answer();
    first.say("old");
    // "old" is still unread here. Neither it nor the end of the first connection may show up in
    // the diary.
    socket.connect("127.0.0.1", second.port);  // what the first one still says reaches nobody
    first.hangUp();
    EXPECT_EQ(diary.until("connected"), "connected ");
    second.answer();
    second.say("new");
    EXPECT_EQ(diary.until("new"), "\"new\" ");

    Object closer;
    // Closing from inside the event must also silence the end that the peer sends right after its
    // words.
    socket.onData.add({&closer, [&] { socket.close(); }});
    second.say("bye");
    second.hangUp();
    EXPECT_EQ(diary.until("bye"), "\"bye\" ");
    // A late event would need some rounds to appear.
    for (int i = 0; i < 20; ++i)
        serveSockets();
    EXPECT_EQ(diary.told, "");
}

TEST(Socket, givesUp) {
    std::int64_t now = 1;
    Socket socket;
    Diary diary(socket);
    Peer deaf(false);  // keeps the port from other programs
    socket.connect("127.0.0.1", deaf.port);
    EXPECT_EQ(diary.until("failed"), "failed ");
    // Replaced by the next call before its look-up has been served, so the diary must not hear of
    // its failure.
    socket.connect("no.such.host.invalid", 1);
    setClock(std::make_unique<SlowClock>(now));
    BusyPeer busy;
    socket.connect("127.0.0.1", busy.port);
    serveSockets();
    // The connection began at 1. At 5000 it is 4999 milliseconds old and still waits; one more
    // makes it fail.
    now += 4999;
    serveSockets();
    EXPECT_EQ(diary.told, "");
    now += 1;
    serveSockets();
    // The clock refers to a local variable, so it has to go before the test returns.
    setClock(nullptr);
    EXPECT_EQ(diary.told, "failed ");
}

// A name server that keeps silent about one name, until the test ends or the system gives up.
namespace {
constexpr std::string_view unansweredName = "unanswered.invalid";
// Atomic, because the look-ups run on other threads. lookUps counts those under way, givenUp those
// that have ended.
std::atomic<int> lookUps = 0, givenUp = 0;
std::atomic<bool> serverIsSilent = true;
}  // namespace

// Stands before the system's own for all of this program, its libraries included.
extern "C" int getaddrinfo(const char* name, const char* service, const addrinfo* wanted, addrinfo** found) {
    // Finds the next definition after this one, which is the system's; a plain call would come
    // back here.
    static auto* usual = reinterpret_cast<decltype(&getaddrinfo)>(dlsym(RTLD_NEXT, "getaddrinfo"));
    if (!name || name != unansweredName) return usual(name, service, wanted, found);
    ++lookUps;
    for (int patience = 5000; serverIsSilent && patience > 0; --patience)
        usleep(1000);
    // Counted before the look-up leaves lookUps, so whoever sees it gone finds it counted here.
    ++givenUp;
    --lookUps;
    return EAI_AGAIN;
}

TEST(Network, endsWhileANameServerIsSilent) {
    Object me;
    Socket socket;
    socket.connect(std::string(unansweredName), 1);
    // Goes on once the look-up is really stuck; ending earlier would prove nothing.
    while (lookUps == 0)
        serveSockets();
    request({"http://" + std::string(unansweredName)}, {&me, [](const HttpReply&) {}});
    // One look-up is the socket's, so the second must be the request's.
    while (lookUps == 1)
        serveRequests();
    socket.close();
    Instances::clear();  // as at the end of the program
    EXPECT_EQ(givenUp, 0) << "somebody waited for the look-up";
    serverIsSilent = false;
    // Both threads must be out of the function before the test ends.
    while (lookUps > 0)
        usleep(1000);
}

TEST(Socket, movesManyBytes) {
    Peer peer;
    Socket socket;
    socket.connect("127.0.0.1", peer.port);
    while (!socket.connected())
        serveSockets();
    peer.answer();
    // Eight megabytes are more than the system takes at once, so both sides have to write and read
    // in portions.
    std::string much(8 << 20, 0), heard, back;
    for (size_t i = 0; i < much.size(); ++i)
        much[i] = char(i * 7 >> 3);
    // Needs a thread of its own, since the peer's calls wait for bytes that this thread has yet to
    // serve.
    std::thread other([&] {
        heard = peer.hear(much.size());
        peer.say(much);
    });
    socket.write(much);
    while (back.size() < much.size()) {
        serveSockets();
        back += socket.readAll();
    }
    other.join();
    // Compared inside EXPECT_TRUE, so a failure doesn't print megabytes.
    EXPECT_TRUE(heard == much && back == much);
}

namespace {
class Web : public WithFolders {
protected:
    Web() {
        // One request a connection, so an idle one doesn't hold up the server's end.
        server.set_keep_alive_max_count(1);
        server.Get("/echo", [](auto& in, auto& out) {
            for (auto& [name, value] : in.params)
                out.body += name + "=" + value + ";";
        });
        server.Post("/echo", [](auto& in, auto& out) {
            for (auto& [name, value] : in.params)
                out.body += name + "=" + value + ";";
        });
        server.Get("/broken", [](auto&, auto& out) {
            out.status = 500;
            out.body = "page";
        });
        server.Get("/portal", [](auto&, auto& out) { out.body = "\n<html>Our guests|sign in here</html>"; });
        server.Get("/endless", [](auto&, auto& out) { out.body = std::string(8 << 20, '\n'); });
        server.Get("/moved", [](auto&, auto& out) { out.set_redirect("/echo?a=1"); });
        server.Get("/file", [](auto&, auto& out) { out.set_redirect("file:///etc/hostname"); });
        server.Get("/short", [](auto&, auto& out) {
            // Promises 100 bytes and breaks off after 4, so the reply has a good status but is
            // cut.
            out.set_content_provider(100, "text/plain", [](size_t, size_t, auto& sink) {
                sink.write("part", 4);
                return false;
            });
        });
        server.Get("/slow", [](auto&, auto&) { usleep(300000); });
        port = server.bind_to_any_port("127.0.0.1");
        thread = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running())  // stopping it earlier would be lost
            std::this_thread::yield();
    }
    ~Web() override {
        // The thread uses the server and the handlers, so it must be finished before the members
        // go.
        server.stop();
        thread.join();
    }
    std::string url(const std::string& path) { return "http://127.0.0.1:" + std::to_string(port) + path; }
    // Serves until no request is open and adds up the replies, so a second answer to the same
    // request would show in the text.
    std::string ask(HttpRequest what) {
        std::string answer;
        request(std::move(what), {&me, [&](const HttpReply& r) {
                                      answer += (r.ok ? "ok " : "failed ") + std::to_string(r.status) + " " + r.body;
                                  }});
        EXPECT_EQ(answer, "");  // never inside the call
        while (openRequests()) {
            serveRequests();
            usleep(500);
        }
        return answer;
    }
    Object me;
    httplib::Server server;
    std::thread thread;
    int port = 0;
};
}  // namespace

TEST_F(Web, answersEachRequestOnce) {
    // The name holds & and the value = and a blank, so they arrive whole only if they were
    // encoded.
    EXPECT_EQ(ask({url("/echo"), {{"a&b", "1=2 \u82f1"}, {"c", ""}}}), "ok 200 a&b=1=2 \u82f1;c=;");
    EXPECT_EQ(ask({url("/echo"), {{"pass", "x+y%20"}}, true}), "ok 200 pass=x+y%20;");
    EXPECT_EQ(ask({url("/moved")}), "ok 200 a=1;");
    EXPECT_EQ(ask({url("/broken")}), "failed 500 page");
    EXPECT_EQ(ask({url("/none")}), "failed 404 ");
    EXPECT_EQ(ask({url("/portal")}), "failed 200 ") << "the page of a network that wants a login first";
    EXPECT_EQ(ask({.url = url("/portal"), .isFile = true}).substr(0, 7), "ok 200 ");
    // Just the start is compared, as the status of a reply broken off for its length isn't what
    // matters here.
    EXPECT_EQ(ask({url("/endless")}).substr(0, 7), "failed ");
    // The redirect to a file is not followed, so its own status remains.
    EXPECT_EQ(ask({url("/file")}), "failed 302 ");
    EXPECT_EQ(ask({url("/short")}), "failed 200 part");
    // The script takes 0.3 seconds, the request waits 0.05. A status of 0 means that no reply
    // came.
    EXPECT_EQ(ask({url("/slow"), {}, false, 0.05}), "failed 0 ");
    EXPECT_EQ(ask({"file:///etc/hostname"}), "failed 0 ");
    EXPECT_EQ(ask({"http://127.0.0.1:1/"}), "failed 0 ");
}

// Offices and containers name a proxy, which finds no way back to this machine.
TEST_F(Web, asksOnlyOthersThroughTheProxy) {
    // The test server plays the proxy too.
    setenv("http_proxy", url("").c_str(), true);
    EXPECT_EQ(ask({url("/echo"), {{"a", "1"}}}), "ok 200 a=1;");
    // This name leads nowhere, so the 404 can have come only from the test server, asked as the
    // proxy.
    EXPECT_EQ(ask({"http://game.example/none"}), "failed 404 ");
    unsetenv("http_proxy");
}

// A slow line is no dead one, so silence counts. But whoever waits for a script must not wait for ever.
TEST(Http, givesUpOnAReplyThatStalls) {
    const struct {
        const char* name;
        double patience;
        bool isFile;
        int bytes, pause;  // a byte every so many seconds
        int endsAfter;
    } cases[] = {
        {"falls silent", 30, false, 3, 25, 80},
        {"falls silent before an impatient player", 5, false, 3, 4, 13},
        {"trickles for ever", 5, false, 1000, 4, 120},
        {"a large file", 30, true, 10, 25, 255},
    };
    Object me;
    setClock(std::make_unique<SteppedClock>());
    // A byte restarts the wait: the first case gets bytes at 0, 25 and 50 and ends at 50 + 30 =
    // 80, the second at 8 + 5 = 13. The trickle is never silent for 5 seconds and still ends at
    // 120, the limit for a script. The file goes past that: its last byte comes at 225, so it ends
    // at 255.
    for (auto& one : cases) {
        Peer peer;
        bool isOver = false;
        int received = 0, said = 0, seconds = 0;
        request({.url = "http://127.0.0.1:" + std::to_string(peer.port), .timeoutSeconds = one.patience, .isFile = one.isFile},
                {&me, [&](const HttpReply& reply) { isOver = !reply.ok; }},
                {&me, [&](double soFar, double) { received = int(soFar); }});
        // Gets the connection on its way; answer() below would otherwise wait for a call that
        // nobody serves.
        for (int i = 0; i < 10; ++i)
            serveRequests();
        peer.answer();
        peer.say("HTTP/1.1 200 OK\r\nContent-Length: 2000\r\n\r\n");
        for (; !isOver && seconds < 300; ++seconds) {
            if (seconds % one.pause == 0 && said < one.bytes) {
                peer.say("x");
                ++said;
            }
            // The clock stands until the byte has arrived, so real delays don't shift the counted
            // seconds.
            while (received < said && openRequests())
                serveRequests();
            // The cast holds because the test set a clock of this type above.
            static_cast<SteppedClock&>(systemClock()).advance(1);
            serveRequests();
        }
        EXPECT_EQ(seconds, one.endsAfter) << one.name;
    }
    setClock(nullptr);
}

// A payment without an answer may have been made, so nothing is sent again unasked.
TEST(Http, asksAScriptOnlyOnce) {
    Object me;
    Peer peer;
    int asked = 0;
    // The first round leaves a connection that might be used again. In the second the peer hears
    // the request and hangs up, which is where a client may be tempted to send it once more.
    for (bool answers : {true, false}) {
        bool isOver = false;
        request({"http://127.0.0.1:" + std::to_string(peer.port)}, {&me, [&](const HttpReply&) { isOver = true; }});
        while (!isOver) {
            serveRequests();
            // Without a line its number is -1, which poll() skips.
            pollfd calls[] = {{peer.listener, POLLIN, 0}, {peer.line, POLLIN, 0}};
            // Waits a millisecond at most, since the request needs serving from this same thread.
            poll(calls, 2, 1);
            if (calls[0].revents) {
                peer.answer();
            } else if (calls[1].revents) {
                char words[1000];
                // An end of the line gives 0 bytes and doesn't count as a question.
                if (recv(peer.line, words, sizeof words, 0) > 0) ++asked;
                answers ? peer.say("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nok") : peer.hangUp();
            }
        }
    }
    EXPECT_EQ(asked, 2);
}

// Nobody can have acted on what never left.
TEST_F(Web, tellsWhetherARequestHasLeft) {
    setClock(std::make_unique<SteppedClock>());
    server.Get("/passedOn", [](auto&, auto& out) { out.set_redirect("http://127.0.0.1:1/"); });
    BusyPeer busy;
    Peer silent;
    const std::string host = "http://127.0.0.1:";
    // The two silent servers look alike to the player, yet one never took the call and the other
    // has the request. With the script that passes it on, the first server had it, so the refusal
    // by the second doesn't undo that.
    const struct {
        const char* name;
        std::string url;
        bool hasLeft;
    } cases[] = {
        {"no address", "nowhere", false},
        {"an unknown name", "http://no.such.host.invalid", false},
        {"refused", host + "1", false},
        {"a server that takes no call", host + std::to_string(busy.port), false},
        {"a server that takes the call and says nothing", host + std::to_string(silent.port), true},
        {"a script that fails", url("/broken"), true},
        {"a script that passes it on to nobody", url("/passedOn"), true},
    };
    for (auto& one : cases) {
        bool isOver = false, wasSent = false;
        request({one.url}, {&me, [&](const HttpReply& reply) {
                                isOver = true;
                                wasSent = reply.wasSent;
                            }});
        // Real time for the cases that end by themselves, a tenth of a second of pauses at most.
        for (int i = 0; i < 200 && !isOver; ++i) {
            serveRequests();
            usleep(500);
        }
        // Ends the cases that would wait for a reply; the others are over by now.
        static_cast<SteppedClock&>(systemClock()).advance(30);
        serveRequests();
        EXPECT_TRUE(isOver) << one.name;
        EXPECT_EQ(wasSent, one.hasLeft) << one.name;
    }
    setClock(nullptr);
}

TEST_F(Web, tellsNobodyWhoIsGone) {
    int answers = 0;
    auto gone = create<Object>();
    // Its owner ends before the reply is served, so the request runs on but nobody counts it.
    request({url("/echo")}, {gone.get(), [&](const HttpReply&) { ++answers; }});
    request({url("/echo")}, {});  // sent and forgotten
    request({url("/echo")}, {&me, [&](const HttpReply&) {
                                 ++answers;
                                 // Asked for inside a reply; the loop below must see it as open
                                 // and serve it too.
                                 request({url("/echo")}, {&me, [&](const HttpReply&) { ++answers; }});
                             }});
    gone->dispose();
    while (openRequests()) {
        serveRequests();
        usleep(500);
    }
    // The outer request with an owner and the one made in its reply.
    EXPECT_EQ(answers, 2);
}

// Without a key the player's browser gets the address; with one, only what was signed with it is stored and opened.
TEST_F(Web, updatesToSignedPackagesOnly) {
    auto* maker = EVP_PKEY_Q_keygen(nullptr, nullptr, "ED25519");
    auto* text = BIO_new(BIO_s_mem());
    PEM_write_bio_PUBKEY(text, maker);
    char* pem = nullptr;
    std::string key(size_t(BIO_get_mem_data(text, &pem)), 0);
    // The text still belongs to the memory of the BIO, so it is copied before that is freed.
    std::copy_n(pem, key.size(), key.begin());
    const std::string package(300000, 'p');
    // The name and the version are signed along with the package, so a signature fits neither
    // another file nor another version. The result is the version on a line of its own, then the
    // 64 bytes of the signature.
    auto signatureFile = [&](const std::string& name, const std::string& version) {
        std::string message = name + "\n" + version + "\n" + package, signature(64, 0);
        size_t length = signature.size();
        auto* signing = EVP_MD_CTX_new();
        // No digest is named, as Ed25519 does its own hashing and signs the message in one call.
        EVP_DigestSignInit(signing, nullptr, nullptr, nullptr, maker);
        EVP_DigestSign(signing, reinterpret_cast<unsigned char*>(signature.data()), &length,
                       reinterpret_cast<const unsigned char*>(message.data()), message.size());
        EVP_MD_CTX_free(signing);
        return version + "\n" + signature;
    };
    thisBuild().version = "1.7.0";
    // 1.10 is newer than 1.7.0 when compared part by part, though not as text, while 1.7 is the
    // same version. The redated file claims 21.6.9 where 1.6.9 was signed, so it looks newer but
    // its signature no longer fits.
    const std::map<std::string, std::string> signatures = {{"good.apk", signatureFile("good.apk", "1.10")},
                                                           {"altered.apk", signatureFile("altered.apk", "1.10")},
                                                           {"renamed.desktop", signatureFile("good.apk", "1.10")},
                                                           {"older.apk", signatureFile("older.apk", "1.6.9")},
                                                           {"same.apk", signatureFile("same.apk", "1.7")},
                                                           {"redated.apk", "2" + signatureFile("redated.apk", "1.6.9")},
                                                           {"unsigned.apk", ""}};
    EVP_PKEY_free(maker);
    BIO_free(text);
    for (auto& file : signatures) {
        // The handlers refer to the entries of the map and to the package, which therefore have to
        // stay until the last request is answered.
        server.Get("/" + file.first, [&](auto&, auto& out) {
            out.body = package;
            if (file.first == "altered.apk") out.body[9] = 'q';
        });
        server.Get("/" + file.first + ".sig", [&](auto&, auto& out) { out.body = file.second; });
    }

    // Runs one update to its end and returns the last status it told. The timers are served once
    // after the requests, for what is still to be done then.
    auto update = [&](const std::string& path, const std::string& name) {
        auto updater = Extension::create("com.vekra.test.ane.platform.VekraAne", "VEKRAPROXY");
        std::string last;
        updater->onStatus.add({&me, [&](const std::string&, const std::string& level) { last = level; }});
        updater->call("INIT", {url(path), name});
        while (openRequests()) {
            serveRequests();
            usleep(500);
        }
        serveTimers();
        return last;
    };
    auto& opened = instance<System>().opened;
    EXPECT_EQ(update("/good.apk", "good.apk"), "UpdateInBrowser");
    // Takes the list and leaves it empty, so the next check sees just its own openings.
    EXPECT_EQ(std::exchange(opened, {}), (std::vector{url("/good.apk")}));
    settings().set("updateKey", key);
    // The last progress, received and total, is the size of the package.
    EXPECT_EQ(update("/good.apk", "good.apk"), "UpdatePross&300000&300000");
    EXPECT_EQ(std::exchange(opened, {}), (std::vector{storageFolder().path() + "/packages/good.apk"}));
    EXPECT_EQ(storageFolder().read("packages/good.apk"), package);
    for (std::string bad :
         {"altered.apk", "renamed.desktop", "older.apk", "same.apk", "redated.apk", "unsigned.apk", "missing.apk"})
        EXPECT_EQ(update("/" + bad, bad), "UpdateFial") << bad;
    // The name decides where a package is stored, so one that leads out of the folder is refused.
    EXPECT_EQ(update("/good.apk", "../../secret/key"), "UpdateFial");
    settings().set("updateKey", "no key");
    // A key that can't be read refuses the update and doesn't fall back to the browser.
    EXPECT_EQ(update("/good.apk", "good.apk"), "UpdateFial");
    EXPECT_TRUE(opened.empty());
    // The good package is the one file left, so the refused ones have left nothing in storage.
    EXPECT_EQ(storageFolder().list("").size(), 1u);
}
