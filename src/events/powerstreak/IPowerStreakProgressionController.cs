/// <summary>Wins in a row that give the next games benefits.</summary>
[GameService]
public interface IPowerStreakProgressionController
{
    StreakLevelDataCache LevelDataCache { get; }

    bool HasCurrentActiveEvent();

    IPowerStreakEventHubConfig? GetCurrentEventConfig();

    StockDealer.CardToAddLocation GetBenefitPositionForBenefitType(IPowerStreakEventHubConfig? config, BenefitType benefitType);

    bool IsEligibleStreakLevel(LevelStatusData? levelStatusData);

    bool IsEligibleToShowLossAversion(LevelStatusData? levelStatusData);

    void CheckForPowerStreakLevelEligibilityAndGiveBenefits();

    void CheckForPowerStreakLevelEligibilityAndUpdateProgress(bool didWinNewLevel, LevelStatusData levelStatusData);

    void CheckAndUpdateSyncOnNewLevelForceQuits();

    void SendAddedExtraCardsAnalytic(int addedCards);

    string GetEventIconUrlForActiveEvent();
}

[GameService]
public interface IPowerStreakAnalytics
{
    void SendLossAversionEvent(string lossAversionAction, string eventId);
}

public interface IPowerStreakEventSyncService : IHubEventSyncService
{
    string GetCurrentEventEndTime { get; }

    int GetDynamicExpirationDuration { get; }
}

[NotBuilt]
public partial class PowerStreakEventSyncService : SyncDataPlayerNamespace, IPowerStreakEventSyncService
{
    private static PowerStreakEventSyncService? inst;

    public static PowerStreakEventSyncService Inst => Loaded(ref inst);

    public string GetCurrentEventEndTime => "";

    public int GetDynamicExpirationDuration => 0;

    public int GetCurrentStreakCount => 0;

    public string? GetCurrentEventId => null;

    public bool IsEventPartOfCompletedList(string? eventId) => false;

    public bool HasCurrentEventExpired() => false;

    public bool HasCurrentActiveEventForConfig(string eventId) => false;

    public bool IsEventAlreadyTriggered(string eventId) => false;

    public bool HasCurrentActiveEvent() => false;

    public void ResetEventData()
    {
    }
}
