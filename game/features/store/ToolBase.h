#pragma once
#include "engine/core/Event.h"
#include "engine/device/Native.h"
#include "game/framework/Langue.h"

// A native extension that answers in words joined by "&". Its subclasses raise what they mean as events, named by the status.
class ToolBase : public Dispatcher {
public:
    explicit ToolBase(Ref<Extension> context);  // throws without one
    void dispose() override;

protected:
    using Words = std::vector<std::string>;
    virtual void answered(const std::string& code, const Words& words) = 0;
    Ref<Extension> extension;

private:
    void status(const std::string& code, const std::string& level) { answered(code, split(level, '&')); }
};
