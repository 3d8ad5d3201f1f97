using System.Collections;

/// <summary>A game of the club's season: the counter from the table goes on counting over the results, as the win and a doubler change it.</summary>
public class ClubSeasonPointsInResults : ResultsPart
{
    /// <summary>Where the counter stands meanwhile.</summary>
    public Transform? counterPlace;
    public float WaitSecondsForClubSeasonalEventWinEffect = 1.1f;
    public float WaitSecondsForClubSeasonalEventDoublerEffect = 1.1f;

    public ClubPointsInResults? clubPoints;

    /// <summary>Tells how many points the club's perk has got from them.</summary>
    public GameObject? ClubSeasonalEventClubPointsUiRoot;
    public Label? PointsLabel;
    public float secondsOfClubPoints = 1.2f;

    private static IClubSeasonalEventPointsCalculator Calculator => Services.Of<IClubSeasonalEventPointsCalculator>();

    private static IInGameProgressCounterController Counter => Services.Of<IInGameProgressCounterController>();

    private IClubSeasonalEventSeason? Season => Results.gameType == LorvaneActiveGameInfo.LorvaneGameType.ClubSeasonalEvent
        ? Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason() : null;

    /// <summary>Points that are still on their way count now.</summary>
    public override void Open()
    {
        ClubSeasonalEventClubPointsUiRoot!.SetActive(false);
        if (Season is not { } season)
            return;
        Counter.MoveTo(counterPlace!.Position);
        Calculator.SetFinalPointsEarnedOnCounterFromStreaks(Counter, Results.numStreakSegmentsCompleted, season);
    }

    public override IEnumerator? AfterFirstStar() => Season is { } season ? Count(season) : null;

    public override IEnumerator? AfterStars() =>
        Season != null && Results.clubSeasonalEventClubPoints > 0 && ClubPerksCfgManager.Inst.CurrentEvent != null ? ShowClubPoints() : null;

    public override void Reset() => ClubSeasonalEventClubPointsUiRoot!.SetActive(false);

    private IEnumerator Count(IClubSeasonalEventSeason season)
    {
        Calculator.UpdatePointsOnCounterForWin(Counter, Results.numStreakSegmentsCompleted, season, Results.wonLastGame);
        if (Results.wonLastGame)
            yield return WaitSecondsForClubSeasonalEventWinEffect;
        if (!Services.Of<ILorvaneApp>().IsClubSeasonalEventDoubleActive())
            yield break;
        Calculator.UpdatePointsOnCounterForDoublerItem(Counter, true);
        yield return WaitSecondsForClubSeasonalEventDoublerEffect;
    }

    private IEnumerator ShowClubPoints()
    {
        PointsLabel!.Text = $"+{Results.clubSeasonalEventClubPoints}";
        ClubSeasonalEventClubPointsUiRoot!.SetActive(true);
        yield return secondsOfClubPoints;
        clubPoints!.Add(Results.clubSeasonalEventClubPoints);
    }
}
