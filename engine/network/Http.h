#pragma once
#include <map>
#include "engine/core/Signal.h"

struct HttpReply {
    bool ok = false;       // a status below 400 and a whole body
    int status = 0;        // 0: no answer at all
    std::string body;      // also of a failure, when there was one
    std::string error;     // never with the address: it may hold secrets
    bool wasSent = false;  // at least in part: somebody may have acted on it, with an answer or without
};

// Sends a request; exactly one callback, between frames, never inside this call. http and https only.
struct HttpRequest {
    std::string url;
    std::map<std::string, std::string> fields;  // percent-encoded into the query, or the form of a POST
    bool post = false;
    double timeoutSeconds = 30;  // without a byte: a slow line may need longer for all of it
    // Of any content and up to a gigabyte, however long that takes. Else a script answers: within two minutes, and never with a
    // web page.
    bool isFile = false;
};
void request(HttpRequest what, Callback<const HttpReply&> then,
             Callback<double, double> progress = {});  // bytes so far, total (0: unknown)
int openRequests();                                    // a tour's clock waits for them
void serveRequests();
std::string percentEncoded(std::string_view text);
bool isWebAddress(std::string_view url);       // http or https
bool isThisMachine(std::string_view address);  // a web address or HOST:PORT
// What an answer over https names must come over https too: anyone on the way could forge the rest.
bool isAsSafe(std::string_view address, std::string_view asked);
