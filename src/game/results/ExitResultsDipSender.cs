/*
 * Asks the campaign configuration for a pop-up when the player leaves the results. The trigger
 * tried first depends on game type and outcome and carries the number of wins or losses in this
 * session. For some modes a second trigger, tied only to having played a level, follows if the
 * first yields nothing.
 */
using static DIPSTriggerType;
using static LorvaneActiveGameInfo;

/// <inheritdoc/>
public sealed class ExitResultsDipSender(IDIPSCfg dipsCfg, IGameModeLevelResultsTracker resultsTracker) : IExitResultsDipSender
{
    /// <summary>These ask for a campaign of any level when there is none for its result.</summary>
    private readonly List<LorvaneGameType> _validModesForGenericAfterLevelTrigger =
        [LorvaneGameType.SeasonalEvent, LorvaneGameType.ClubSeasonalEvent, LorvaneGameType.Vidoruvurev];

    public DIPSCampaign.DipsHandle? TriggerExitResultsDip(LorvaneGameType gameType, bool wonLastGame)
    {
        if (!DoesGameTypeQualifyForExitResultDips(gameType))
            return null;
        var games = wonLastGame ? resultsTracker.GetWinsThisSession(gameType) : resultsTracker.GetLossesThisSession(gameType);
        // The count goes along as text, so after a third win the argument is "3". Outside the
        // listed modes a null from the first call is the final answer.
        return dipsCfg.Trigger(GetAfterResultTrigger(gameType, wonLastGame), games.ToString())
            ?? (ShouldTriggerForGenericGameMode(gameType) ? dipsCfg.Trigger(GetAfterLevelTrigger(gameType)) : null);
    }

    /// <summary>
    /// Friend challenges are turned away here, before any count is read.
    /// </summary>
    public static bool DoesGameTypeQualifyForExitResultDips(LorvaneGameType gameType) => gameType != LorvaneGameType.FriendChallenge;

    public bool ShouldTriggerForGenericGameMode(LorvaneGameType gameType) => _validModesForGenericAfterLevelTrigger.Contains(gameType);

    /// <summary>A loss follows its win.</summary>
    public static DIPSTriggerType GetAfterResultTrigger(LorvaneGameType gameType, bool wonLastGame) =>
        (wonLastGame ? 0 : 1) + gameType switch
    {
        LorvaneGameType.SeasonalEvent => SEASONAL_EVENT_AFTER_WIN,
        LorvaneGameType.EndOfWorld => END_OF_WORLD_AFTER_WIN,
        LorvaneGameType.ClubSeasonalEvent => CLUB_SEASONAL_EVENT_AFTER_WIN,
        LorvaneGameType.Vidoruvurev => VIDORUVUREV_AFTER_WIN,
        _ => AFTER_RESULTS_WIN,
    };

    /// <summary>
    /// TriggerExitResultsDip gets here only with the three modes named, so the default arm serves
    /// other callers.
    /// </summary>
    public static DIPSTriggerType GetAfterLevelTrigger(LorvaneGameType gameType) => gameType switch
    {
        LorvaneGameType.SeasonalEvent => SEASONAL_EVENT_AFTER_LEVEL,
        LorvaneGameType.ClubSeasonalEvent => CLUB_SEASONAL_EVENT_AFTER_LEVEL,
        LorvaneGameType.Vidoruvurev => VIDORUVUREV_AFTER_LEVEL,
        _ => AFTER_LEVEL,
    };
}
