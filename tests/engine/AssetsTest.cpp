/*
 * Fills a package folder with small files of several kinds and checks how the asset manager
 * queues, loads and gives them out. enqueue() names files or folders, loadQueue() registers a
 * caller for the progress, and the loading itself advances as timers are served, which load()
 * repeats until nothing is left. What callers are told gathers in one string, whose letters show
 * who was told and in what order. The later tests add a slow clock and damaged files.
 */
#include <png.h>
#include "engine/assets/AssetManager.h"
#include "engine/core/Clock.h"
#include "engine/core/Codec.h"
#include "engine/core/Log.h"
#include "engine/core/Timer.h"
#include "tests/engine/Folders.h"

namespace {
std::string picture(unsigned w, unsigned h) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = w;
    image.height = h;
    image.format = PNG_FORMAT_RGBA;
    // The size limit is computed from the width, height and format, so these must be set first.
    // The buffer has the largest size a file could need and is cut to the size really written.
    std::string file(PNG_IMAGE_PNG_SIZE_MAX(image), 0), pixels(size_t(w) * h * 4, '\x7F');
    png_alloc_size_t size = file.size();
    png_image_write_to_memory(&image, file.data(), &size, 0, pixels.data(), 0, nullptr);
    return file.substr(0, size);
}

class Assets : public WithFolders {
protected:
    Assets() {
        packaged("ui/main.png", picture(64, 32));
        // icon_2 stands before icon_1 to show that getTextures() sorts. icon_1 has a frame, so its
        // width is 15, not 10. "outside" would reach from 60 to 70 in a picture 64 wide.
        packaged("ui/main.xml", R"(<?xml version="1.0"?><TextureAtlas imagePath="main.png">
            <SubTexture name="icon_2" x="0" y="0" width="10" height="20"/>
            <SubTexture name="icon_1" x="10" y="0" width="10" height="20" frameX="-2" frameY="-3" frameWidth="15" frameHeight="25"/>
            <SubTexture name="outside" x="60" y="0" width="10" height="20"/></TextureAtlas>)");
        packaged("ui/deep/icon_3.png", picture(3, 3));
        // Begins with a byte order mark, which the reader has to get past before the first tag.
        packaged("ui/languagepack.xml", "\xEF\xBB\xBF<langue><item id='a' value='b'/></langue>");
        packaged("ui/town.scml", "<spriter_data/>");
        packaged("ui/data_1_7.dat", "bytes");
        packaged("ui/click.mp3", "sound");
        packaged("ui/set.axs", encodeObject(Value::List{1, 2}));
    }
    void load() {
        while (manager->isLoading())
            serveTimers();
    }
    // Returns what has been told by the time loadQueue() comes back, so a callback made inside
    // that call would show in the result. A part of 1 means that the load is done.
    std::string hear(const char* name) {  // asks for a load and writes down what is told
        manager->loadQueue({&me, [this, name](double part) {
                                if (part == 1) told += name;
                            }});
        return told;
    }
    Object me;
    std::string told;
    Ref<AssetManager> manager = create<AssetManager>();
};
std::vector<std::string> names(const std::vector<Ref<Texture>>& all) {
    std::vector<std::string> list;
    for (auto& t : all)
        list.push_back(t->name.substr(t->name.rfind('/') + 1));
    return list;
}
}  // namespace

TEST_F(Assets, givesOutWhatAFolderHolds) {
    manager->enqueue("ui/");
    hear("1");
    load();
    EXPECT_EQ(told, "1");
    EXPECT_EQ(names(manager->getTextures("icon_")), (std::vector<std::string>{"icon_1", "icon_2", "icon_3.png"}));
    EXPECT_EQ(manager->getTexture("icon_1")->width(), 15);
    EXPECT_EQ(manager->getTexture("main")->width(), 64);
    // Neither an empty name nor the beginning of one finds a texture, though getTextures() does go
    // by beginnings.
    EXPECT_FALSE(manager->getTexture("outside") || manager->getTexture("") || manager->getTexture("ic"));
    EXPECT_EQ(manager->getXml("languagepack")->document.document_element().name(), std::string("langue"));
    EXPECT_TRUE(manager->getXml("town"));
    EXPECT_EQ(*manager->getByteArray("data_1_7"), "bytes");
    EXPECT_EQ(*manager->getByteArray("click"), "sound");
    EXPECT_EQ(manager->getObject("set"), (Value::List{1, 2}));

    manager->removeTextureAtlas("main");
    EXPECT_FALSE(manager->getTexture("icon_1"));
    manager->dispose();
    EXPECT_FALSE(manager->getTexture("main"));
}

// An atlas may replace one that the open screens still use. Whoever asked for it must hear of it before the next touch.
TEST_F(Assets, anAtlasComesInTheTurnInWhichTheCallerIsTold) {
    manager->enqueue("ui");
    hear("1");
    while (manager->isLoading()) {
        // Checked before each turn: as long as the manager is loading, the atlas must not be
        // there, even if its files have been read already.
        EXPECT_FALSE(manager->getTextureAtlas("main"));
        serveTimers();
    }
    EXPECT_TRUE(manager->getTextureAtlas("main"));
}

TEST_F(Assets, tellsEachCallerOnceWhenAllIsIn) {
    EXPECT_EQ(hear("a"), "") << "never inside the call";
    load();
    EXPECT_EQ(told, "a") << "also for an empty queue";

    auto gone = create<Object>();
    manager->enqueue("ui");
    hear("b");
    // Its owner is disposed before the load runs, so this callback must stay silent; a "?" in the
    // string would give it away.
    manager->loadQueue({gone.get(), [&](double) { told += "?"; }});
    // Asks for more work from inside its own last call and then throws. The new request must still
    // be served, so "d" comes after "c", which was waiting already.
    manager->loadQueue({&me, [&](double part) {
                            if (part == 1) {
                                manager->enqueue("ui/deep");
                                hear("d");
                                throw Missing("a texture");
                            }
                        }});
    hear("c");
    gone->dispose();
    load();
    EXPECT_EQ(told, "abcd") << "an error of one caller stays his own";
    // Reads the count of errors and sets it back to 0, so that this expected one is not left
    // standing.
    EXPECT_EQ(std::exchange(Turn::errors, 0), 1);

    hear("e");
    // Disposal drops the waiting caller: "e" is not told, even after three more rounds of timers.
    manager->dispose();
    for (int i = 0; i < 3; ++i)
        serveTimers();
    EXPECT_EQ(told, "abcd");
}

TEST_F(Assets, progressShowsAndNeverGoesBack) {
    // Time moves on by 4 ms at each look, so a loader that watches the clock has to spread 30
    // small pictures over several turns, and progress comes in more than two parts.
    struct Hasty : Clock {  // each look at it takes a while
        std::int64_t now = 0;
        std::int64_t milliseconds() override { return now += 4; }
    };
    setClock(std::make_unique<Hasty>());
    for (int i = 0; i < 30; ++i)
        packaged("many/" + std::to_string(i) + ".png", picture(3, 3));
    manager->enqueue("many");
    std::vector<double> parts;
    manager->loadQueue({&me, [&](double part) {
                            parts.push_back(part);
                            // More files join in the middle of the load. A plain share of done by
                            // all would fall at that point, and the reported one must not.
                            if (parts.size() == 2) manager->enqueue("many");
                        }});
    load();
    EXPECT_GT(parts.size(), 2u);
    EXPECT_TRUE(std::is_sorted(parts.begin(), parts.end()));
    EXPECT_EQ(std::count(parts.begin(), parts.end(), 1), 1);
    setClock(nullptr);
}

// Whatever a file holds, a line names it and the others are loaded.
TEST_F(Assets, leavesOutWhatIsBroken) {
    // Static, because the listener captures nothing and could not reach a local variable.
    static std::string logged;
    listenToLog([](Level, std::string_view line) {
        logged += line;
        logged += '\n';
    });
    for (auto* path : {"ui/main.png", "ui/main.xml", "ui/languagepack.xml", "ui/set.axs"}) {
        auto whole = *applicationFolder().read(path);
        // Steps through the file in about a dozen places: at 100 bytes the step is 9, which gives
        // 12. At place 0 the cut file is empty.
        for (size_t at = 0; at < whole.size(); at += 1 + whole.size() / 12) {
            auto altered = whole;
            altered[at] = char(altered[at] ^ 0x11);
            for (auto& broken : {whole.substr(0, at), altered}) {
                logged.clear();
                packaged("try/" + std::string(path), broken);
                // Sorts after the broken file in the folder, so finding it shows that loading went
                // on past the damage.
                packaged("try/z.dat", "after");
                manager->purge();
                manager->enqueue("try");
                manager->enqueue("not/there.png");
                hear("");
                load();
                ASSERT_TRUE(manager->getByteArray("z")) << path << at;
                ASSERT_NE(logged.find("not/there.png"), std::string::npos);
                // An altered file keeps its length and may still be readable, and so may one that
                // lost just its last 20 bytes or fewer. A line in the log is demanded for shorter
                // ones.
                if (broken.size() + 20 < whole.size()) {
                    ASSERT_NE(logged.find(path), std::string::npos) << at;
                }
            }
        }
        // The next path has another name, so the broken file of this one would otherwise stay in
        // the folder and be loaded along with it.
        applicationFolder().remove("try");
    }
    listenToLog(nullptr);
}
