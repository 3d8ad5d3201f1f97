using static LorvaneActiveGameInfo;

/// <summary>Wins and losses since the program started.</summary>
[GameService]
public interface IGameModeLevelResultsTracker
{
    void RecordWin(LorvaneGameType gameType);

    void RecordLoss(LorvaneGameType gameType);

    int GetWinsThisSession(LorvaneGameType gameType);

    int GetLossesThisSession(LorvaneGameType gameType);
}
