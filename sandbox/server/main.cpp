#include "sandbox/server/Server.h"
#include "sandbox/server/Townsfolk.h"
#include "sandbox/server/Web.h"

#include <poll.h>
#include <signal.h>
#include <sys/stat.h>
#include <unistd.h>
#ifdef __linux__
#include <sys/prctl.h>
#endif

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <random>

// The sandbox as a program of its own. It ends with whoever started it: when that process dies, or closes the pipe to
// its standard input.
namespace {

constexpr const char* usage =
    "sandbox [--port N] [--web-port N] [--ready FILE] [--data FOLDER]\n"
    "  --port      where the game server listens (8100; 0 takes any free port)\n"
    "  --web-port  where the web scripts answer (8180; 0 takes any free port)\n"
    "  --ready     file written once both listen: the settings for a client, as JSON\n"
    "  --data      where the accounts are kept (without it they end with the program)\n";

enum Exit { usual = 0, wrongUse = 2, cannotStart = 3 };

struct Choice {
    int port = sandbox::settings::port, webPort = sandbox::settings::webPort;
    std::string ready;
    std::filesystem::path data;

    std::filesystem::path file(const char* name) const { return data.empty() ? data : data / name; }
};

bool isPort(const std::string& text) {
    return !text.empty() && text.size() <= 5 && text.find_first_not_of("0123456789") == text.npos && std::stoi(text) <= 65535;
}

bool read(int count, char** words, Choice& choice) {
    for (int i = 1; i + 1 < count; i += 2) {
        std::string name = words[i], value = words[i + 1];
        if (name == "--ready")
            choice.ready = value;
        else if (name == "--data")
            choice.data = value;
        else if (name == "--port" && isPort(value))
            choice.port = std::stoi(value);
        else if (name == "--web-port" && isPort(value))
            choice.webPort = std::stoi(value);
        else
            return false;
    }
    return count % 2 == 1;
}

bool isPipe(int file) {
    struct stat status;
    return fstat(file, &status) == 0 && (S_ISFIFO(status.st_mode) || S_ISSOCK(status.st_mode));
}

// Waits a moment; false once the pipe from the parent is closed.
bool parentIsThere(bool piped) {
    constexpr int milliseconds = 5;
    pollfd input{piped ? STDIN_FILENO : -1, POLLIN, 0};
    char ignored[256];
    return poll(&input, 1, milliseconds) <= 0 || ::read(STDIN_FILENO, ignored, sizeof ignored) > 0;
}

// Other users of this machine reach the port as well. Only who can read the ready file may enter; without one the identity is
// that of the content's settings.
std::string identityOfThisRun(const Choice& choice) {
    std::string identity = sandbox::settings::identity;
    if (choice.ready.empty()) return identity;
    std::random_device chance;
    std::uniform_int_distribution<int> letter('a', 'z');
    std::ranges::generate(identity, [&] { return static_cast<char>(letter(chance)); });
    return identity;
}

void announce(const std::string& file, const std::string& settings) {
    std::cout << settings << std::flush;
    if (file.empty()) return;
    std::ofstream out(file + ".part");
    if (!(out << settings << std::flush)) throw std::runtime_error(file + " cannot be written");
    std::filesystem::rename(file + ".part", file);  // whoever waits for the file finds it whole
}

}  // namespace

int main(int count, char** words) {
    Choice choice;
    if (!read(count, words, choice)) {
        std::cerr << usage;
        return wrongUse;
    }
#ifdef __linux__
    prctl(PR_SET_PDEATHSIG, SIGTERM);
#endif
    umask(S_IRWXG | S_IRWXO);  // what is written here is for nobody else
    try {
        const std::string identity = identityOfThisRun(choice);
        sandbox::Server server(
            {.port = choice.port, .identity = identity, .nightsAway = 1, .file = choice.file("accounts.json")});
        server.random = sandbox::seededLuck(std::random_device()());
        sandbox::Web web(choice.webPort, server.port(), choice.file("publisher.json"));
        announce(choice.ready, sandbox::settings::clientSettings(server.port(), web.port(), identity));
        sandbox::Townsfolk townsfolk(server);
        for (bool piped = isPipe(STDIN_FILENO); parentIsThere(piped);) {
            web.reportPayments(server);
            townsfolk.step();
            server.step();
            for (const std::string& complaint : server.complaints)
                std::cerr << "client: " << complaint << std::endl;
            server.complaints.clear();
            server.received.clear();
        }
    } catch (const std::exception& error) {
        std::cerr << "sandbox: " << error.what() << std::endl;
        return cannotStart;
    }
    return usual;
}
