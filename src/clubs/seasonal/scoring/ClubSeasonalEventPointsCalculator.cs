/// <summary>
/// Works out what a game of the season earns, either as one total from GetInGamePoints or step by
/// step on a counter. The order of the counter's steps matters: streak points are set first, then
/// the win is applied, then the doubler, as each later step changes the score already there. The
/// rates come from the season, which is passed in for the counter and looked up through the manager
/// otherwise.
/// </summary>
public interface IClubSeasonalEventPointsCalculator
{
    int GetInGamePoints(int streakCount, bool didWin, bool useDoublerTicket);

    int GetClubPoints(int scorePoints);

    void SetFinalPointsEarnedOnCounterFromStreaks(IInGameProgressCounterController counter, int numStreakSegmentsCompleted,
        IClubSeasonalEventSeason season);

    void UpdatePointsOnCounterForDoublerItem(IInGameProgressCounterController counter, bool didUseDoubler);

    void UpdatePointsOnCounterForWin(IInGameProgressCounterController counter, int numStreakSegmentsCompleted, IClubSeasonalEventSeason season, bool wonGame);
}

/// <summary>What a game of the club's season brings. The counter on the table takes the same steps, one after the other.</summary>
public sealed class ClubSeasonalEventPointsCalculator(IClubSeasonalEventManager manager, ITextWrapper textDictionary) : IClubSeasonalEventPointsCalculator
{
    private const string WIN_NO_STREAK_EFFECT_KEY = "cse_winNoStreakEffectLabel";
    private const string WIN_WITH_STREAK_EFFECT_KEY = "cse_winWithStreakEffectLabel";
    private const int DoublerMultiplier = 2;

    public int GetInGamePoints(int streakCount, bool didWin, bool useDoublerTicket)
    {
        if (FindSeason("GetTotalPoints") is not { } season)
            return 0;
        var points = streakCount * season.PointsPerStreakSegment;
        // With 10 points per segment, a win multiplier of 3 and 25 for a win without a streak, two
        // segments and a win give 20 * 3 = 60, and no segments give 25. The doubler then makes
        // these 120 and 50.
        if (didWin)
            points = points == 0 ? season.PointsFromNoStreakWin : points * season.PointsMultiplierFromWin;
        return useDoublerTicket ? points * DoublerMultiplier : points;
    }

    public int GetClubPoints(int scorePoints) => FindSeason(nameof(GetClubPoints)) is { } season ? scorePoints * season.ClubPointsPerScorePoint : 0;

    public void SetFinalPointsEarnedOnCounterFromStreaks(IInGameProgressCounterController counter, int numStreakSegmentsCompleted,
        IClubSeasonalEventSeason season) => counter.SetScore(numStreakSegmentsCompleted * season.PointsPerStreakSegment);

    public void UpdatePointsOnCounterForDoublerItem(IInGameProgressCounterController counter, bool didUseDoubler)
    {
        if (!didUseDoubler)
            return;
        // Clears the effects of earlier steps, such as the win, before the doubler's own is shown.
        counter.TurnOffAllEffects();
        counter.ShowEffect(InGameProgressCounterEffectType.ClubSeasonalEventDoubler, () => counter.MultiplyScore(DoublerMultiplier));
    }

    public void UpdatePointsOnCounterForWin(IInGameProgressCounterController counter, int numStreakSegmentsCompleted, IClubSeasonalEventSeason season,
        bool wonGame)
    {
        if (!wonGame)
            return;
        // Multiplying a score of zero would leave zero, so a win without a segment adds a fixed
        // amount instead. The score changes in the callback given to the counter, and the label
        // names the same number.
        if (numStreakSegmentsCompleted > 0)
            counter.ShowGenericTextEffect(Label(WIN_WITH_STREAK_EFFECT_KEY, season.PointsMultiplierFromWin),
                () => counter.MultiplyScore(season.PointsMultiplierFromWin));
        else
            counter.ShowGenericTextEffect(Label(WIN_NO_STREAK_EFFECT_KEY, season.PointsFromNoStreakWin),
                () => counter.AddToScore(season.PointsFromNoStreakWin));
    }

    private string Label(string key, int value) => textDictionary.TranslateIfContains(key, [$"{value}"]);

    /// <summary>
    /// The asker only names the method in the error log. Both callers turn the null into zero
    /// points.
    /// </summary>
    private IClubSeasonalEventSeason? FindSeason(string asker)
    {
        var season = manager.TryGetCurrentSeason();
        if (season == null)
            HOKU.Error($"ClubSeasonalEventPointsCalculator.{asker}() couldn't find points config...", HOKU.Topic.CLUB_SEASONAL_EVENT);
        return season;
    }
}
