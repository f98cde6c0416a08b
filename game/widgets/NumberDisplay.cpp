/*
 * Builds numbers out of one image a character. `NumberDisplay` can be set again and spaces its
 * pictures evenly, while `getNumber` makes a fixed sprite whose digits move on by their own
 * widths.
 */
#include "game/widgets/NumberDisplay.h"
#include <fmt/format.h>
#include "engine/assets/AssetManager.h"

static std::vector<Ref<Texture>> digits(std::string_view prefix) {
    std::vector<Ref<Texture>> all;
    for (int i = 0; i < 10; ++i)
        all.push_back(getTexture(fmt::format("{}{}", prefix, i)));
    return all;
}

// Its place in the textures. What is no digit and no sign shows as 0.
static size_t pictureOf(char character) {
    const size_t at = std::string_view("0123456789-+").find(character);
    return at == std::string_view::npos ? 0 : at;
}

Ref<NumberDisplay> NumberDisplay::create(std::string_view prefixName, double gap) {
    return ::create<NumberDisplay>(digits(prefixName), gap);
}
void NumberDisplay::setNumber(std::string_view v) {
    shown = v;
    removeAll(true);
    for (size_t i = 0; i < shown.size(); ++i) {
        const size_t picture = pictureOf(shown[i]);
        // "-" is picture 10 and "+" is 11. A set of just ten digits has neither, so a sign gets no
        // texture but still takes up its gap.
        auto glyph = ::create<Image>(picture < textures.size() ? textures[picture] : nullptr);
        glyph->setX(gap * double(i));
        add(glyph);
    }
}

Ref<Sprite> GraphicsNumber::getNumber(int num, std::string_view textureFirstName) {
    auto textures = digits(textureFirstName);
    auto number = create<Sprite>();
    constexpr double overlap = 10;
    double x = 0;
    // 12 shows "11", and both 1 and 0 show "0". The lower limit also keeps out a minus sign, which
    // would give an index outside the digits.
    for (char c : std::to_string(std::max(num - 1, 0))) {
        auto glyph = create<Image>(textures[size_t(c - '0')]);
        glyph->setX(x);
        x += glyph->width() - overlap;
        number->add(glyph);
    }
    return number;
}
