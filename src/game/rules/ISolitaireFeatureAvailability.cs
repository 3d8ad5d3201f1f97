/// <summary>Which features the current kind of game allows.</summary>
[GameService]
public interface ISolitaireFeatureAvailability
{
    [WhenAbsent(true)]
    bool AreCutscenesAvailable();

    [WhenAbsent(true)]
    bool ArePerkFtuesAvailable();

    [WhenAbsent(true)]
    bool IsGoldStarProgressAvailable();

    [WhenAbsent(true)]
    bool AreRedStarsAvailable();

    [WhenAbsent(true)]
    bool AreClubPointsAvailable();

    [WhenAbsent(true)]
    bool IsQuestProgressAvailable();

    [WhenAbsent(true)]
    bool IsReplayLevelAvailable();

    [WhenAbsent(true)]
    bool IsReplayLevelOnLostOnlyAvailable();

    [WhenAbsent(true)]
    bool IsNextLevelFromResultsAvailable();

    [WhenAbsent(true)]
    bool IsExitFromResultsAvailable();

    [WhenAbsent(true)]
    bool IsLevelAutoTunerAvailable();

    [WhenAbsent(true)]
    bool IsTimeOfDayShadingAvailable();

    [WhenAbsent(true)]
    bool AreHelperCardsAvailable();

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

    bool IsHoldCardAvailable(int trackId, int levelId);

    bool IsBoomerangAvailable(int trackId, int levelId);

    bool IsKangarooCardAvailable(int trackId, int levelId);

    bool IsDoubleWasteAvailable(int trackId, int levelId);

    bool HasOtherIslandPowerOverride(LevelOverrideSettings flag);
}
