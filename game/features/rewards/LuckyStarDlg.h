/*
 * Lays out the lucky star screen and declares what moves on it. PrizeCell draws one prize or an
 * empty frame, LuckyStarDlgBase holds the fixed controls at their places, and LuckyStarDlg adds
 * the cells, the pot and the behaviour. The cells are put into the wheel group at run time, so
 * their places count from that group, while the light's frame and the button count from the
 * dialog.
 */
#pragma once
#include "game/features/rewards/LuckySpin.h"
#include "game/framework/SpriterClip.h"
#include "game/protocol/Rewards.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/NumberDisplay.h"

// A cell of the wheel: a prize with its count and name.
class PrizeCell : public Sprite {
public:
    CONTROL(ground, image("ui_gongyong_90wupingkuang"));
    CONTROL(icon, image("ui_tubiao_zuanshi_da").at(1, 1).size(88, 88).hidden());
    CONTROL(quality, image("ui_gongyong_90wupingkuang0").size(90, 90));
    CONTROL(text_num, label(17, Ink::value).at(9, 5).size(80, 24).bold().left().fit().outline(Ink::outline, 3));
    // Wider than the cell on purpose of centring: 104 from -7 has its middle at 45, as the frame
    // of 90 has. With cells 106 apart, neighbouring names still do not touch.
    CONTROL(text_name, label(15).at(-7, 64).size(104, 24).bold().outline(Ink::outline, 3));
    void show(const IconData& prize);
    void clear();
};

class LuckyStarDlgBase : public FullScreenDialog {
public:
    CONTROL(cabinet, image("ui_xingyunxing_zhuanpan").at(30, 92).untouchable());
    CONTROL(title, make<TitleRibbon>(getLangue("luckyTitle")).at(480, 14));
    CONTROL(starPlate, Kit::plate(160, 36).at(46, 50));
    CONTROL(starIcon, image("icon_3").at(38, 42).size(50, 50).untouchable());
    CONTROL(text_diamond, label(22, Ink::value).at(86, 51).size(84, 34).bold().fit());
    CONTROL(buyButton, button("ui_button_buy").at(168, 46).size(44, 44));
    CONTROL(wheel, group().at(62, 124).untouchable());
    // Fills the gap in the middle of the wheel, whose place 7 begins at 62 + 212 = 274 and 124 +
    // 106 = 230. It stands outside the wheel group, which is untouchable.
    CONTROL(btn_Start, button("ui_butten_sifanganniu").at(267, 224).size(104, 106));
    CONTROL(startC, label(30, Ink::button).at(271, 272).size(96, 44).bold().outline(0x7A1C0C, 3));
    // Hidden until the first step of a light; light() shows it and never hides it, so it rests on
    // the last cell lit.
    CONTROL(turnMC, image("ui_gongyong_xingyunchoujiangkuang").hidden().untouchable());

    CONTROL(potPanel, image("ui_xingyunxing_jiangchi").at(34, 470).untouchable());
    // Gets no text: it is the box of 148 by 70 into which showPot() fits and centres the pot.
    CONTROL(get_diamond, label(20).at(138, 524).size(148, 70));
    // The sentence closes around its number: this part ends at 494, where no1_2 begins, and no1_3
    // follows at 546.
    CONTROL(no1_1, label(17, Ink::value).at(304, 478).size(190, 38).right().fit());
    CONTROL(no1_2, label(34, Ink::highlight).at(494, 470).size(52, 50).bold().fit());
    CONTROL(no1_3, label(17, Ink::value).at(546, 478).size(54, 38).left().fit());
    CONTROL(no2_1, label(17, Ink::value).at(304, 514).size(190, 38).right().fit());
    CONTROL(no2_2, label(34, Ink::highlight).at(494, 506).size(52, 50).bold().fit());
    CONTROL(no2_3, label(17, Ink::value).at(546, 514).size(54, 38).left().fit());
    CONTROL(no3_1, label(16, Ink::label).at(304, 555).size(292, 24).fit());
    CONTROL(no3_2, label(16, Ink::label).at(304, 578).size(292, 24).fit());

    CONTROL(richPanel, Kit::well(311, 304).at(616, 108));
    CONTROL(richHeader, image("ui_xingyunxing_biaotou").at(621, 112));
    // Its words are copied from text_name in writeTexts(). The three headings adjoin, 136 + 72 +
    // 92 = 300 wide, as do the two of the winners with 120 + 180.
    CONTROL(text_name1, label(18, Ink::highlight).at(621, 112).size(136, 30).bold());
    CONTROL(text_star, label(18, Ink::highlight).at(757, 112).size(72, 30).bold().text(getLangue("buyLucky")));
    CONTROL(text_values, label(18, Ink::highlight).at(829, 112).size(92, 30).bold().text(getLangue("The_Total_Value")));
    CONTROL(winnersTitle, image("ui_xingyunxing_huojiangmingdan").at(616, 424));
    CONTROL(winnersPanel, Kit::well(311, 138).at(616, 470));
    CONTROL(winnersHeader, image("ui_xingyunxing_biaotou").at(621, 474));
    CONTROL(text_name, label(18, Ink::highlight).at(621, 474).size(120, 30).bold());
    CONTROL(award, label(18, Ink::highlight).at(741, 474).size(180, 30).bold().text(getLangue("award")));
};

// The wheel of fourteen prizes that turns once for a lucky star, beside those who spent most and those who won last.
class LuckyStarDlg : public LuckyStarDlgBase {
public:
    void close() override;
    // The prize with pos 1 is at index 0, whereas the light's index is used as it comes.
    std::vector<Ref<PrizeCell>> cells;  // in reading order, which is the way of the light
    Ref<NumberDisplay> potNumber;

protected:
    void init() override;
    void addListenerHandler() override;
    void initObserver() override;
    void show() override;

private:
    void layOutCells();
    void writeTexts();
    void addLists();
    void askForIssue();
    void showStars();
    void showPot();
    void showPrizes();
    bool showsEveryPrize() const;
    void setReady(bool ready);
    void light(int cell);
    void issueTold(Ref<SLuckInitInfo> reply);
    void start();

    // start() also reads its visibility as the leave to begin a turn, so change it through
    // setReady(), which keeps the button in step.
    Ref<SpriterClip> startEffect;  // shows while the wheel can be started
};
