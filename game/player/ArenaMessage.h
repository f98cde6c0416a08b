#pragma once
#include "game/player/Message.h"
#include "game/protocol/Arena.h"

// Keeps what the server tells of the challenge arena in `ArenaDareData`, whichever page of it is open by then.
class ArenaMessage : public Message {
public:
    // For the standing, and the rivals with the challenges that are left. The player waits only for what is not known yet.
    static void askForState();
    static void sendOpenRowBox(int row);  // for beating all rivals of the row, 1 or 2

protected:
    void addListenerHandler() override;

private:
    void standingTold(Ref<SArena_init> reply);
    void rivalsTold(Ref<SArena_rivalInfo> reply);
    void refreshed(Ref<SArena_refresh> reply);
    void chancesBought(Ref<SArena_chance> reply);
    void rowBoxOpened(Ref<SCombat_box> reply);
    void rankBoxOpened(Ref<SRank_box> reply);
    int askedRow = 1;  // whose chest the server is opening
};
