#pragma once

// The numbers by which the tables and the server tell kinds of things apart. They are plain numbers, as the fields that hold them
// are.

// What a reward, a price or a pack consists of. Any other number is a type of goods.
namespace RewardKind {
inline constexpr int coins = 1;
inline constexpr int diamonds = 2;
inline constexpr int luckyStars = 3;
inline constexpr int hero = 5;
inline constexpr int stamina = 7;
inline constexpr int horns = 8;
}  // namespace RewardKind

// How far a task or a day of signing in has got.
namespace RewardState {
inline constexpr int underWay = 0;
inline constexpr int claimable = 1;
}  // namespace RewardState

// The bag that goods lie in: their `tab`.
namespace BagTab {
inline constexpr int materials = 1;
inline constexpr int props = 2;
inline constexpr int equipment = 5;
}  // namespace BagTab

// Kinds of goods within the bag of props: their `sort`.
namespace GoodsSort {
inline constexpr int orb = 4;
inline constexpr int expPotion = 5;
inline constexpr int box = 7;
}  // namespace GoodsSort

// Kinds of equipment: their `sort`. The kinds of weapons come before these.
namespace EquipSort {
inline constexpr int necklace = 13, ring = 14, bracelet = 15, relic = 21;
}  // namespace EquipSort

// What a battle is fought for. `versus` is against a player, in the arena or on the ladder.
namespace BattleKind {
inline constexpr int video = -1;
inline constexpr int mainLine = 0;
inline constexpr int dungeon = 2;
inline constexpr int versus = 3;
}  // namespace BattleKind

// The side that a fighter is on.
namespace Team {
inline constexpr int own = 1;
inline constexpr int enemy = 2;
}  // namespace Team

// How a fighter deals a plain blow: the `attackType` of his look. Any other shoots from half his height.
namespace AttackType {
inline constexpr int highShot = 1;
inline constexpr int melee = 3;
}  // namespace AttackType

// Where the effect of a skill or a buff shows: on each fighter that it meets, or once on the field.
namespace EffectPlace {
inline constexpr int body = 1, underFeet = 2, aboveHead = 6;
inline constexpr int side = 3, column = 4, seat = 5;
inline bool isOnFighter(int place) { return place == body || place == underFeet || place == aboveHead; }
inline bool isOnField(int place) { return place == side || place == column || place == seat; }
}  // namespace EffectPlace

// When a story is told.
namespace StoryMoment {
inline constexpr int beforeBattle = 1, afterVictory = 2, afterDefeat = 3;
}  // namespace StoryMoment
