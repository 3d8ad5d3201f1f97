[GameService]
public interface ISeasonalEventProgress
{
    int LevelsPlayed { get; }

    int LastTierClaimed { get; }

    int PointsThisSessionForAnalytics { get; }

    void IncrementLevelsPlayed();

    void AddToProgress(int points);
}

[GameService]
public interface ISeasonalEventAnalytics
{
    void SendPointsEarnedEvent(int points, int pointsThisSession, string? betupMultiplier);
}

[GameService]
public interface ISeasonalEventLevelLoader
{
    void UserEnteredSelectedLevel();
}

[GameService]
public interface ISeasonalEventMessenger;

[GameService]
public interface ISeasonalEventRewardClaimer;

[GameService]
public interface ISeasonalEventProgressSequenceController;

[GameService]
public interface ISeasonalEventCurrentlyPlaying;

[NotBuilt]
public partial class SeasonalEventSyncNamespace : SyncDataPlayerNamespace
{
    private static SeasonalEventSyncNamespace? inst;

    public static SeasonalEventSyncNamespace Inst => Loaded(ref inst);
}

public partial class SeasonalEventStatusModel : ZOZMetaDataModel
{
    public string tuid = "";
    public string eventId = "";
    public int lastTierClaimed;
}
