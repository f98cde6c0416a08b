#pragma once
#include <deque>
#include "engine/display/Juggler.h"

class Hero;

// One thing that a figure does, from `execute` until it is complete.
class Command : public Object {
public:
    explicit Command(Hero* executor);
    virtual void setExecutor(Hero* executor);  // another takes his place
    virtual void execute() = 0;
    Signal<> onComplete;

protected:
    void complete() { onComplete.raise(); }
    Weak<Hero> _hero;
};

// A figure's commands, played one after another. With none left he stands idle, and takes up the next at the next frame.
class CommandMgr : public Object, public Animatable {
public:
    explicit CommandMgr(Hero* figure);
    void addCommand(Ref<Command> command) { _todoList.push_back(std::move(command)); }
    void addNext(Ref<Command> command) { _todoList.push_front(std::move(command)); }
    void advanceTime(double) override;
    void dispose() override;

protected:
    void construct() override { run(); }

private:
    void run();
    Weak<Hero> figure;
    std::deque<Ref<Command>> _todoList;
    Ref<Command> _lastCommand;
};

// Walks to a seat, or to a place beside it.
class MoveCommand : public Command {
public:
    MoveCommand(Hero* executor, int seat, int gapx = 0, int gapy = 0) : Command(executor), seat(seat), gapx(gapx), gapy(gapy) {}
    void execute() override;

private:
    int seat, gapx, gapy;
};

// Lets those who are on their way back from a blow of their own reach their seats, so that nobody strikes the air.
class AwaitCommand : public Command, public Animatable {
public:
    AwaitCommand(Hero* executor, std::vector<int> seats) : Command(executor), seats(std::move(seats)) {}
    void execute() override;
    void advanceTime(double) override;

private:
    bool allThere() const;
    std::vector<int> seats;
};

// Flinches under a blow, and falls if it took his last life.
class UnderAttackCommand : public Command {
public:
    UnderAttackCommand(Hero* executor, std::string hitEffect) : Command(executor), hitEffect(std::move(hitEffect)) {}
    void execute() override;

private:
    void flinched();
    std::string hitEffect;
};

// Fades from the field.
class DeadCommand : public Command {
public:
    using Command::Command;
    void execute() override;

private:
    void faded();
};

// Stands up again in a beam of light, and tells `risen`.
class RegeneracyCommand : public Command {
public:
    RegeneracyCommand(Hero* executor, Callback<> risen) : Command(executor), risen(std::move(risen)) {}
    void execute() override;

private:
    void standUp();
    Callback<> risen;
};

// Cheers, for as long as the field is shown.
class WinCommand : public Command {
public:
    using Command::Command;
    void execute() override;
};
