/// <summary>Which features the current kind of game allows.</summary>
public interface ISolitaireFeatureAvailability
{
    bool AreCutscenesAvailable();

    bool ArePerkFtuesAvailable();

    bool IsGoldStarProgressAvailable();

    bool AreRedStarsAvailable();

    bool AreClubPointsAvailable();

    bool IsQuestProgressAvailable();

    bool IsReplayLevelAvailable();

    /// <summary>
    /// A switch of its own: it neither includes nor follows from IsReplayLevelAvailable, so callers
    /// have to ask both.
    /// </summary>
    bool IsReplayLevelOnLostOnlyAvailable();

    bool IsNextLevelFromResultsAvailable();

    bool IsExitFromResultsAvailable();

    bool IsLevelAutoTunerAvailable();

    bool IsTimeOfDayShadingAvailable();

    bool AreHelperCardsAvailable();

    /// <summary>
    /// From here to IsPiggyDepositDisabled the sense is reversed: true means that the feature is
    /// off.
    /// </summary>
    bool AllHazardBoostersDisabled();

    bool IsGoldStarHudDisabled();

    bool IsEventsProgressButtonDisabled();

    bool AreAllLevelTutorialsDisabled();

    bool IsRokoPowerUpsForLevelDisabled();

    bool AreGameAccoladesDisabled();

    bool AllNormalGameScoringDisabled();

    bool AllGameProgressReportingDisabled();

    bool AreMoreCardsDisabledOnEndGame();

    bool IsLevelEntryPayDisabled();

    bool IsPiggyDepositDisabled();

    /// <summary>
    /// The island powers take a track and a level because the island found there can grant them,
    /// not only the kind of game.
    /// </summary>
    bool IsHoldCardAvailable(int trackId, int levelId);

    bool IsBoomerangAvailable(int trackId, int levelId);

    bool IsKangarooCardAvailable(int trackId, int levelId);

    bool IsDoubleWasteAvailable(int trackId, int levelId);

    /// <summary>
    /// True when a power other than the given one is switched on, which speaks against the given
    /// one.
    /// </summary>
    bool HasOtherIslandPowerOverride(LevelOverrideSettings flag);
}
