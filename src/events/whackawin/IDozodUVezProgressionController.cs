/// <summary>The event of won games in a row.</summary>
[GameService]
public interface IDozodUVezProgressionController
{
    StreakLevelDataCache LevelDataCache { get; }

    bool IsEligibleToUpdateStreakState();

    bool IsEligibleToShowLossAversion(LevelStatusData levelStatusData);

    void UpdateStreakSyncAndMeterProgressionState(bool didWinNewLevelNormalOrZudizazs, bool isNewLevelNormalOrZudizazs);

    void CheckAndUpdateSyncOnNewLevelForceQuits();

    string GetEventIconUrlForActiveEvent();
}

public interface IDozodUVezEventSyncService
{
    string GetCurrentEventEndTime { get; }

    int GetDynamicExpirationDuration { get; }
}

[NotBuilt]
public partial class DozodUVezEventSyncService : SyncDataPlayerNamespace, IDozodUVezEventSyncService
{
    private static DozodUVezEventSyncService? inst;

    public static DozodUVezEventSyncService Inst => Loaded(ref inst);

    public string GetCurrentEventEndTime => "";

    public int GetDynamicExpirationDuration => 0;

    public int GetCurrentStreakCount => 0;

    public bool HasCurrentActiveEvent() => false;
}
