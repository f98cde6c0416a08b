#pragma once

// What opens step by step as the player gets on. The numbers are the ids of the table "dispark", and the server keeps them too.
enum class Feature {
    strengthen = 1,
    heroGallery = 2,
    tavern = 3,
    tavernEngage = 4,
    luckyStar = 5,
    chat = 6,
    ladder = 7,
    dungeon = 8,
    mail = 9,
    nightmare = 10,
    shop = 11,
    heroAdvance = 12,
    heroCultivate = 13,
    orbs = 14,
    forge = 15,
    heroDismissal = 16,
    gemInlay = 17,
    orbSwallow = 18,
    expPotion = 19,
    orbComposite = 20,
    tavernDestiny = 21,
};
