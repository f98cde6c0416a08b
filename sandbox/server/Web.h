#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace sandbox {

class Server;

// The web scripts beside the game server, answering on loopback with threads of their own: the server list, the status
// and asset checks, downloads, push registration, the charge callback and the publisher's accounts and payments.
//
// A test changes what a script answers, or makes it fail, and reads which requests came:
//   web.answer("/ctrl/check.php", "close|Back at noon");
class Web {
public:
    struct Call {
        std::string path;
        std::map<std::string, std::string> query;
    };
    // A file to download. Its digest is that of its bytes unless another is given; a cut one ends halfway.
    struct File {
        std::string bytes, digest{};
        bool cut = false;
    };

    // Port 0 takes any free one. Throws std::runtime_error when the port cannot be had. The publisher keeps its accounts
    // in the file; without one, in memory.
    Web(int port, int gamePort, const std::filesystem::path& file = {});
    ~Web();

    int port() const;
    std::string url(const std::string& path = "") const;

    void answer(const std::string& path, const std::string& text, int status = 200);
    void fail(const std::string& path, int times);  // the next requests get an error page
    void hang(const std::string& path);             // no answer until another one is set, or the end
    std::vector<Call> calls() const;

    // Tells the game server of the orders that were paid at the publisher. For the thread that steps it.
    void reportPayments(Server& server);

    // Has the asset check order an update to these files, by their paths as the descriptor names them.
    void update(int version, std::map<std::string, File> files);

private:
    struct State;
    std::unique_ptr<State> _state;
};

}  // namespace sandbox
