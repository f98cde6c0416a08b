#include <openssl/evp.h>
#include <openssl/pem.h>
#include <algorithm>
#include <sstream>
#include "engine/assets/Files.h"
#include "engine/core/Build.h"
#include "engine/core/Log.h"
#include "engine/core/Settings.h"
#include "engine/device/Native.h"
#include "engine/network/Http.h"

// The native extensions of the phones, as far as a desktop can do their work.
namespace {
struct Provided {
    Provided(const char* id, Extension::Factory make) { Extension::provide(id, make); }
};
template <class T>
Ref<Extension> make(std::string_view) {
    return create<T>();
}

// Says yes to everyone: one account, and every purchase is paid. Its orders are named after the game's, so that no two are alike.
class Store : public Extension {
public:
    Value call(std::string_view function, const Value::List& arguments) override {
        const std::string code = "com.vekra.plumix.ane.func.";
        if (function == "INIT") answer(code + "Init", "InitSuccess&1");
        if (function == "LOGIN") answer(code + "Login", "LoginSuccess&token&" + settings().text("account", "dev1") + "&Dev");
        if (function != "PAYMENT") return {};
        auto order = arguments.size() > 5 ? arguments[5].text() : "order";
        answer(code + "Pay", "PaySuccess&" + order + std::to_string(++orders));
        return {};
    }

private:
    int orders = 0;
};
Ref<Extension> makeStore(std::string_view context) { return thisBuild().development ? make<Store>(context) : nullptr; }
const Provided store("com.vekra.plumo.ane.platform.VekraAne", makeStore);

// "1.7.10" as 1, 7, 10: numbers compare as versions do.
std::vector<int> versionNumbers(std::string version) {
    std::ranges::replace(version, '.', ' ');
    std::istringstream words(version);
    std::vector<int> numbers;
    for (int number = 0; words >> number;)
        numbers.push_back(number);
    while (!numbers.empty() && numbers.back() == 0)
        numbers.pop_back();
    return numbers;
}

// Fetches a new package of the app and hands it to the system to install. It takes only what its maker has signed, under the
// name that he signed, and only when it is newer than this program. Beside the package lies "….sig": a line with the version,
// then the Ed25519 signature of the file's name, a line feed, that line and the package. The setting "updateKey" holds the
// public key as PEM text.
class Updater : public Extension {
public:
    Value call(std::string_view function, const Value::List& arguments) override {
        if (function != "INIT") return {};
        url = arguments.at(0).text();
        name = arguments.at(1).text();
        name = name.substr(0, name.find('?'));
        if (!settings().has("updateKey")) {  // nobody vouches for the package: the player decides in the browser
            openInBrowser(url, {this, &Updater::browserAnswered});
            return {};
        }
        request({.url = url + ".sig"}, {this, &Updater::signatureCame});
        return {};
    }

private:
    void browserAnswered(bool opened) {
        onStatus.raise("com.vekra.test.ane.func", opened ? "UpdateInBrowser" : "UpdateWithoutBrowser");
    }
    void signatureCame(const HttpReply& reply) {
        if (!reply.ok) return fail(reply.error);
        auto lineEnd = reply.body.find('\n');
        if (lineEnd == std::string::npos) return fail("its signature names no version");
        version = reply.body.substr(0, lineEnd);
        signature = reply.body.substr(lineEnd + 1);
        if (versionNumbers(version) <= versionNumbers(thisBuild().version)) return fail("it is not newer than this program");
        request({.url = url, .isFile = true}, {this, &Updater::packageCame}, {this, &Updater::progressed});
    }
    void progressed(double soFar, double total) {
        onStatus.raise("com.vekra.test.ane.func.UpdateManager", fmt::format("UpdatePross&{:.0f}&{:.0f}", soFar, total));
    }
    void packageCame(const HttpReply& reply) {
        if (!reply.ok) return fail(reply.error);
        if (!isSigned(name + "\n" + version + "\n" + reply.body)) return fail("its signature does not match");
        auto file = std::string(packagesFolder) + "/" + name;
        if (!storageFolder().write(file, reply.body)) return fail("it cannot be stored");
        instance<System>().open(storageFolder().path() + "/" + file, {this, &Updater::packageOpened});
    }
    void packageOpened(bool opened) {
        if (!opened) fail("no program installs it");
    }
    bool isSigned(const std::string& message) const {
        auto key = settings().text("updateKey");
        std::unique_ptr<BIO, decltype(&BIO_free)> text(BIO_new_mem_buf(key.data(), int(key.size())), BIO_free);
        std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> maker(PEM_read_bio_PUBKEY(text.get(), nullptr, nullptr, nullptr),
                                                                  EVP_PKEY_free);
        std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> check(EVP_MD_CTX_new(), EVP_MD_CTX_free);
        auto raw = [](const std::string& s) { return reinterpret_cast<const unsigned char*>(s.data()); };
        return maker && EVP_DigestVerifyInit(check.get(), nullptr, nullptr, nullptr, maker.get()) == 1 &&
               EVP_DigestVerify(check.get(), raw(signature), signature.size(), raw(message), message.size()) == 1;
    }
    void fail(const std::string& why) {
        logWarning("The update is not taken: {}", why);
        answer("com.vekra.test.ane.func", "UpdateFial");
    }
    std::string url, name, version, signature;
};
const Provided updater("com.vekra.test.ane.platform.VekraAne", make<Updater>);

// Puts what is to be shared on the clipboard, for the player to paste where he likes. The setting "shareExtension" names the
// real one on a phone; here it is "share".
class Share : public Extension {
public:
    Value call(std::string_view function, const Value::List& arguments) override {
        if (function != "shareQuillet") return {};
        auto text = arguments.at(1).text() + " " + arguments.at(2).text();
        copyToClipboard(text);
        answer("onRespResult", "");
        return {};
    }
};
const Provided share("share", make<Share>);
}  // namespace
