#pragma once

#include "sandbox/server/Server.h"

namespace sandbox {

// Company for one who plays alone: the server's own players chat and call by horn, the system tells of their luck, and now and
// then a letter comes or a notice is put up. Whoever wants that steps it beside the server.
class Townsfolk {
public:
    explicit Townsfolk(Server& server);
    void step();

private:
    Server& _server;
    size_t _next = 0;  // of the things that happen, in turn
    double _last;      // when the one before did
};

}  // namespace sandbox
