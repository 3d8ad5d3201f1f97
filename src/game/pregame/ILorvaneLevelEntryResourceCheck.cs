using static LorvaneActiveGameInfo;

[GameService]
public interface ILorvaneLevelEntryResourceCheck
{
    [WhenAbsent(true)]
    bool CanUserAffordToEnterLevel(LorvaneGameType gameType);
}
