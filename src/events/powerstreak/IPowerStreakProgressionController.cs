/// <summary>Wins in a row that give the next games special cards.</summary>
public interface IPowerStreakProgressionController
{
    /// <summary>
    /// PowerStreakCardController hands over its row here before it asks for a progression update.
    /// </summary>
    void RegisterView(IPowerStreakProgressionView view);

    void CheckAndUpdatePowerStreakProgression();

    void CheckAndUpdateSyncOnNewLevelForceQuits();

    void CheckForPowerStreakLevelEligibilityAndGiveBenefits();

    void CheckForPowerStreakLevelEligibilityAndUpdateProgress(bool didWinNewLevel, LevelStatusData? levelStatusData);

    void UpdateStreakSyncAndMeterProgressionState(bool didWinNewLevelNormalOrZudizazs, bool isNewLevelNormalOrZudizazs);

    bool HasCurrentActiveEvent();

    bool IsActiveAndHasMaxedStreak();

    /// <summary>
    /// Gate for PowerStreakBenefitProvider: on false it adds nothing to the level.
    /// </summary>
    bool CanCurrentLevelUsePowerStreakBenefits();

    bool IsEligibleToUpdateStreakState();

    /// <summary>Also notes that the level has begun: whoever quits it has lost it.</summary>
    bool IsEligibleLevelForPowerStreakProgression(LevelStatusData? levelStatusData);

    bool IsEligibleStreakLevel(ILevelStatusData? levelStatusData);

    bool IsEligibleToShowLossAversion(LevelStatusData? levelStatusData);

    string GetCurrentStreakText();

    string? GetEventIconUrlForActiveEvent();

    int GetCurrentStreak();

    int GetCurrentPowerStreakLevel();

    /// <summary>
    /// Can be null, and callers test for that: ActivePowerStreakBenefits then returns an empty
    /// list, and the hub card leaves its image alone.
    /// </summary>
    IPowerStreakEventHubConfig? GetCurrentEventConfig();

    /// <summary>
    /// Null for an id without a config, which the invitation condition treats like an event outside
    /// its time window.
    /// </summary>
    IPowerStreakEventHubConfig? GetEventConfigById(string currEventId);

    List<IPowerStreakEventHubConfig> GetAllEventConfigs();

    /// <summary>
    /// What the streak has earned, as opposed to GetStreakBenefits, which goes by a config alone.
    /// </summary>
    List<BenefitCfg> GetClaimableBenefits();

    List<BenefitCfg> GetStreakBenefits(IPowerStreakEventHubConfig config);

    string GetClaimableBenefitsAsString();

    void SendAddedExtraCardsAnalytic(int addedCards);

    StockDealer.CardToAddLocation GetBenefitPositionForBenefitType(IPowerStreakEventHubConfig? config, BenefitType benefitType);

    PowerStreakLevelDataCache LevelDataCache { get; }

    /// <summary>
    /// The hub card calls this on each registration, with or without an active event.
    /// </summary>
    void TryLoadCardGraphicsIfNotLoaded();
}
