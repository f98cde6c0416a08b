#pragma once
#include <string>
#include <vector>
#include "engine/core/Object.h"

// Masks forbidden words in what players write.
class WordFilter : public Object {
public:
    void init(std::string_view wordList);              // separated by ","; blanks belong to the words
    std::string filter(std::string_view words) const;  // each occurrence becomes "**"

private:
    std::vector<std::string> keyWords;
};
inline WordFilter& wordFilter() { return instance<WordFilter>(); }

// Makes up names for new players.
class PlayerName : public Object {
public:
    PlayerName();
    std::string getBoyName() const { return name(_boy); }
    std::string getGirlName() const { return name(_girl); }

private:
    std::string name(const std::vector<std::string>& given) const;
    std::vector<std::string> _firstname, _boy, _girl;
};
inline PlayerName& playerName() { return instance<PlayerName>(); }
