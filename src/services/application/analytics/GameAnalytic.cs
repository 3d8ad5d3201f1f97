/// <summary>
/// Marks the beginning and the end of one play of a game: both events carry the Play type and a
/// non-blank game id, and differ in verb.
/// </summary>
public abstract class GameAnalytic : AnalyticEvent
{
    protected GameAnalytic(string gameId, AnalyticEventType type, AnalyticEventVerb verb) : base(AnalyticEventClass.Game, type, verb)
    {
        ArgumentException.ThrowIfNullOrWhiteSpace(gameId);
        Set("gameId", gameId);
    }
}

public sealed class PlayGameAnalytic(string gameId) : GameAnalytic(gameId, GameEventTypes.Play, AnalyticEventVerb.Start);

public sealed class ExitGameAnalytic(string gameId) : GameAnalytic(gameId, GameEventTypes.Play, AnalyticEventVerb.End);
