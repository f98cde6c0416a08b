#pragma once

// How the store editions differ, a row each. Whoever behaves differently in one asks what holds there, not which one it is.
struct Edition {
    const char* id;
    const char* letter;           // in the tags of its orders
    const char* store = nullptr;  // the extension that signs players in and takes their money; none: the game's own accounts
    bool oneButton = false;       // the login screen offers one road only
    bool mail = false;            // accounts are mail addresses
    bool publisher = false;       // accounts and payments are the publisher's, behind his web service
    bool yuan = false;            // prices are shown and paid in yuan
    bool traditional = false;     // texts are shown in the traditional script
    bool browser = false;         // a new package comes through the browser
    bool secondLogo = false;      // of the store, below the game's own while it starts
};
const Edition& edition();  // this build's
