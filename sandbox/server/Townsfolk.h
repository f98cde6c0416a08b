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
    // Things that happen one after the other, and then from the beginning again.
    struct Series {
        double last;  // when one of them did
        size_t next = 0;
    };
    Server& _server;
    Series _talk, _calls;
};

}  // namespace sandbox
