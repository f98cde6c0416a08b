#pragma once
#include "engine/controls/Layout.h"

// The files that are part of the program itself: there before anything is loaded.
class Assets : public Object {
public:
    Ref<Texture> getTexture(std::string_view member);  // made once
    Ref<Image> getImage(std::string_view member);      // a new image each time
    Ref<Image> getLogo();                              // in the script of this edition
    Ref<Xml> getXML(std::string_view member);
    std::string getText(std::string_view member);  // without its byte-order mark
    std::string getBytes(std::string_view member);
    Ref<Image> Logo_IMAGE;  // the start logo on the screen; the loading scenes take it over

private:
    std::map<std::string, Ref<Texture>, std::less<>> textures;
    std::map<std::string, Ref<Xml>, std::less<>> documents;
};
inline Assets& assets() { return instance<Assets>(); }

// Such pictures as controls of a layout.
inline Made<Image> embeddedImage(std::string_view member) { return make<Image>(assets().getTexture(member)); }
inline Made<Button> embeddedButton(std::string_view member) { return make<Button>(assets().getTexture(member)); }
