/// <summary>
/// Carries a target win rate as a plain mutable value and sets out the contracts for choosing it,
/// looking it up by level and reporting how the search for a deal went. Nothing here checks the
/// range of the rate; it is stored as given.
/// </summary>
public class PredeterminedGameLevelSetting(float targetWinRate)
{
    public float targetWinRate = targetWinRate;
}

/// <summary>The share of wins that the next deal aims at.</summary>
public interface IPredeterminedGameWinRateController
{
    void InitializeWinRateForUserFirstUserSession();

    /// <summary>
    /// Both the result and the playfield's level may be null, so a caller has to cope with a level
    /// that has no target.
    /// </summary>
    PredeterminedGameLevelSetting? GetPredeterminedSettingForCurrentLevel(LevelStatusData lsd,
        TrackAndLevel trackLevelFromCurrentLevelData, TrackAndLevel? trackLevelFromPlayfieldData);

    bool ShouldApplyTargetWinRatesForFirstUserSession();

    void CheckAndUpdateCurrSessionGamesCount();

    float GetTargetWinRateForNextLevelInSession();

    void CheckAndResetCurrSessionWinRateStates();

    string GetSessionGuid();

    float GetOriginalTargetWinRateForLevel(LevelStatusData lsd, TrackAndLevel currentTrackLevel);
}

public interface IPredeterminedGameLevelSettingFinder
{
    PredeterminedGameLevelSetting? GetSetting(TrackAndLevel trackAndLevel, bool forFirstTimePlay);

    bool AreSimCalculationsEnabledOutsideOfBand();

    bool AreSimCalculationsEnabledForAllLevels();

    bool IsGameFinderV2Enabled();
}

public interface IPredeterminedGameAnalytics
{
    void SendFailedToFindDealEvent(bool forFirstTimePlay, float targetWinRate, int numTries, int seed);

    void SendFoundDealEvent(bool forFirstTimePlay, float targetWinRate, int seed, string guid, bool isFirstSessionWinRate,
        float originalFirstSessionWinRate);

    void SendWillTryToFindDealEvent();
}
