/*
 * Reads files from the "embedded" folder by member name and extension, and makes texts, textures
 * and documents of them. Textures and documents are kept after the first call, so callers share
 * one object, and a change to it reaches them all.
 */
#include "game/framework/Assets.h"
#include <fmt/format.h>
#include "engine/assets/Files.h"
#include "game/framework/Constants.h"

static std::string embedded(std::string_view member, std::string_view extension) {
    auto file = applicationFolder().read(fmt::format("embedded/{}.{}", member, extension));
    // The name is copied because a string_view need not end in a zero. The next line relies on
    // this call not returning.
    if (!file) missing(std::string(member).c_str());
    return *file;
}
std::string Assets::getBytes(std::string_view member) { return embedded(member, "dat"); }
std::string Assets::getText(std::string_view member) {
    auto text = embedded(member, "txt");
    return text.starts_with("\xEF\xBB\xBF") ? text.substr(3) : text;
}
Ref<Texture> Assets::getTexture(std::string_view member) {
    auto at = textures.find(member);
    if (at == textures.end()) at = textures.emplace(member, Texture::fromImage(embedded(member, "png"), member)).first;
    return at->second;
}
Ref<Image> Assets::getImage(std::string_view member) { return create<Image>(getTexture(member)); }
Ref<Image> Assets::getLogo() { return getImage(constants().isFontFt ? "LogoFT" : "Logo"); }
Ref<Xml> Assets::getXML(std::string_view member) {
    auto at = documents.find(member);
    if (at != documents.end()) return at->second;
    auto xml = create<Xml>();
    auto text = embedded(member, "xml");
    // load_buffer copies the text, so the document may outlive it. A failure throws before
    // anything is stored, and the next call reads the file again.
    if (auto result = xml->document.load_buffer(text.data(), text.size()); !result)
        throw std::runtime_error(result.description());
    return documents.emplace(member, xml).first->second;
}
