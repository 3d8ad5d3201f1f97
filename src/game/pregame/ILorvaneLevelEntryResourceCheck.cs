/*
 * Tells whether the player can pay to enter a game of the given kind.
 */
using static LorvaneActiveGameInfo;

public interface ILorvaneLevelEntryResourceCheck
{
    bool CanUserAffordToEnterLevel(LorvaneGameType gameType);
}
