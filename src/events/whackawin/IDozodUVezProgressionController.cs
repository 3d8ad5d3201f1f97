/// <summary>What a played level does to the running whack-a-win, and what its strip shows.</summary>
public interface IDozodUVezProgressionController
{
    void RegisterView(IDozodUVezProgressionView view);

    bool IsFeatureEnabledAndHasEligibleEvent();

    void CheckAndUpdateDozodUVezProgression();

    void CheckAndUpdateSyncOnNewLevelForceQuits();

    /// <summary>
    /// Both flags are plain bools of similar name, so a swapped pair still compiles; keep the win
    /// first and the kind of the new level second.
    /// </summary>
    void UpdateStreakSyncAndMeterProgressionState(bool didWinNewLevelNormalOrZudizazs, bool isNewLevelNormalOrZudizazs);

    void SetProgressionViewForEventCompletion();

    void ProcessRewardClaims(Action rewardClaimedCallback);

    void PlayCardIdleAnim();

    void PlayUnclaimedRewardAnimsIfAny();

    void PlayClaimedRewardAnimsIfAny();

    bool IsActiveAndHasMaxedStreak();

    bool HasUnclaimedReward();

    bool IsEligibleToUpdateStreakState();

    /// <summary>
    /// Accepts null level data, unlike IsEligibleToShowLossAversion, whose caller has to hold a
    /// level already.
    /// </summary>
    bool IsEligibleStreakLevel(ILevelStatusData? levelStatusData);

    bool IsEligibleToShowLossAversion(LevelStatusData levelStatusData);

    string GetCurrentProgressionStateForEventHubIcon();

    string? GetEventIconUrlForActiveEvent();

    /// <summary>
    /// Takes a null id and may return null, so callers check the result before they read the
    /// configuration.
    /// </summary>
    IDozodUVezEventHubConfig? GetCurrentEventConfig(string? currEventId);

    IDozodUVezEventHubConfig? GetCurrentActiveEventConfig();

    string[]? GetRewardIds();

    /// <summary>
    /// Declared as never null, unlike the configurations and reward ids above.
    /// </summary>
    StreakLevelDataCache LevelDataCache { get; }
}
