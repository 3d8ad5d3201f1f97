public enum BetupTheme
{
    Default = 0,
    AnimalSanctuary = 1,
}

public interface IBetupEvent
{
    string Id { get; }
}

public interface IBetUpBase
{
    bool CanShowBetup();

    int GetCurMultiplier();

    IBetupEvent? GetCurEventFromCalendar();

    BetupTheme GetTheme(IBetupEvent? betupEvent);

    void OptInCurEvent();

    /// <summary>Explains the event.</summary>
    void TriggerBetupDips();

    string? GetBetupMultiplierForAnalytics();
}

public interface IBetUpV1Service : IBetUpBase
{
    bool ShouldMultiplyCoins { get; }

    void SetPlayTime();
}

public interface IBetUpV2Service : IBetUpBase
{
    int TotalPointsEarned { get; }

    int GetGamesLeft(string eventId);

    int GetBasePoints(bool wonGame);

    void ApplyGamePlayed();

    int ApplyPoints(bool wonGame);
}

/// <summary>Games for a higher bet. Until it is built no game has one, and the multiplier is 1.</summary>
[GameService(Absent = typeof(NoBetUp))]
public interface IBetUpService
{
    IBetUpBase? GetBetUpByGameType(LorvaneActiveGameInfo.LorvaneGameType gameType);

    IBetUpBase GetBetUpForStreakBonus();

    IBetUpBase GetBetUpForTotemBonus();

    IBetUpV1Service? GetBetUpV1();

    IBetUpV2Service? GetBetUpV2();
}

[GameService]
public interface IBetUpV2CfgDBWrapper
{
    bool IsEnabled { get; }
}

[NotBuilt]
public partial class BetUpSyncNamespace : SyncDataPlayerNamespace
{
    private static BetUpSyncNamespace? inst;

    public static BetUpSyncNamespace Inst => Loaded(ref inst);
}

[NotBuilt]
public partial class BetUpV2SyncNamespace : SyncDataPlayerNamespace
{
    private static BetUpV2SyncNamespace? inst;

    public static BetUpV2SyncNamespace Inst => Loaded(ref inst);
}
