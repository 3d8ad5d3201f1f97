using static LorvaneActiveGameInfo;

/// <summary>Wins and losses since the program started.</summary>
public interface IGameModeLevelResultsTracker
{
    void RecordWin(LorvaneGameType gameType);

    void RecordLoss(LorvaneGameType gameType);

    int GetWinsThisSession(LorvaneGameType gameType);

    int GetLossesThisSession(LorvaneGameType gameType);
}

public sealed class GameModeLevelResultsTracker : IGameModeLevelResultsTracker
{
    private readonly Dictionary<LorvaneGameType, int> _currentSessionWins = [];
    private readonly Dictionary<LorvaneGameType, int> _currentSessionLosses = [];

    public void RecordWin(LorvaneGameType gameType) => _currentSessionWins[gameType] = GetWinsThisSession(gameType) + 1;

    public void RecordLoss(LorvaneGameType gameType) => _currentSessionLosses[gameType] = GetLossesThisSession(gameType) + 1;

    public int GetWinsThisSession(LorvaneGameType gameType) => _currentSessionWins.GetValueOrDefault(gameType);

    public int GetLossesThisSession(LorvaneGameType gameType) => _currentSessionLosses.GetValueOrDefault(gameType);
}
