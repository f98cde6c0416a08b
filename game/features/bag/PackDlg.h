#pragma once
#include "game/features/bag/BagContents.h"
#include "game/features/bag/PackGrids.h"
#include "game/player/MoneyPlates.h"
#include "game/player/PackTips.h"
#include "game/widgets/BatchSaleButton.h"
#include "game/widgets/FramedDialog.h"
#include "game/widgets/PageList.h"

// The controls of the bag.
class PackDlgBase : public FullScreenDialog {
public:
    CONTROL(tabs, Kit::tabs({getLangue("EQUIP"), getLangue("WIDGET"), getLangue("material")}));
    CONTROL(title, image("ui_bag_title").at(502, 52).untouchable());
    CONTROL(Recharge, button("ui_button_chongzhitubiao").at(612, 46));
    CONTROL(money, moneyPlates());
    CONTROL(well, Kit::well(878, 378).at(40, 126));
    CONTROL(pageList,
            make<PageList>([] { return create<PackGrids>(); }).at(66, 158).set(&Sprite::setClipRect, Box{-22, -28, 870, 370}));
    CONTROL(pageMarks, group().at(479, 460).untouchable());
    CONTROL(sheet, Kit::parchment(752, 88).at(40, 518));
    CONTROL(watermark, image("ui_bag_watermark").at(696, 524).alpha(0.3).untouchable());
    CONTROL(txt_used, label(20, Ink::paperTitle).at(64, 530).size(624, 30).bold().left());
    CONTROL(txt_hint, label(19, Ink::paperText).at(64, 562).size(624, 30).left().fit());
    CONTROL(seller, make<BatchSaleButton>().at(824, 514));
};

// The player's items in three tabs, a page at a time. He looks at one, buys a row of cells, or marks several and sells them.
// Its parameter is the index of a tab, bare or in a list.
class PackDlg : public PackDlgBase {
public:
    Value backParam() const override { return tabs->selectedIndex(); }
    DisplayObject* getGuideDisplay(std::string_view name) override;
    void executeGuideFun(std::string_view name) override;

protected:
    void init() override;
    void addListenerHandler() override;
    void initObserver() override;
    void show() override;
    DisplayObject* part(std::string_view name) override;  // "page": the one that is shown

private:
    enum class Mode { browsing, marking, selling, flying };  // selling: until the reply; flying: the sold items

    void showTab();
    void showPage();
    void rockWhileMarking(PackGrids& page) const;
    void showPageMarks();
    void showStatus();
    void bagChanged();
    int pageBeside(int step) const;
    void pageComes(Sprite& page, int step);
    void pageTurned(Sprite& page, int step);
    void onSelect(Event& event);
    Ref<PackTips> offerRow();

    void onSell();
    void startMarking();
    void toggleMark(const WidgetData& item);
    void sellMarked();
    void sold(Ref<SOversellItem> reply);
    void flyToSeller(const PackGrid& cell);
    void keepMarked();  // their sale was refused
    void onCancelSelect();

    DisplayObject* rowForGuide(int row);

    BagContents bag;
    Ref<PackGrids> currentPage;
    int currentPageNumber = 1;
    Mode mode = Mode::browsing;
    std::vector<int> selectList;  // the ids of the marked items, in the order of marking
    std::vector<int> widgetList;  // those whose sale waits for its reply
};
