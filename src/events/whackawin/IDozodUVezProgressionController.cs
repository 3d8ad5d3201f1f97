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
