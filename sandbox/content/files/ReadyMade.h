#pragma once
#include <pugixml.hpp>
#include <string>

// The motions of a film as the client holds them in its memory, for a clip that should not be read from a document.
std::string readyMade(pugi::xml_node document);
