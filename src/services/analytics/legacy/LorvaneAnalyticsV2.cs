/// <summary>
/// The older analytics: builds the older form of each event, numbers events, knows the session of a level and keeps the player's totals.
/// </summary>
public static partial class LorvaneAnalyticsV2
{
    private const int MaxEventsToSendAtOnce = 10000;

    private static LorvaneAnalyticsHelper.SavedData? saved;

    /// <summary>Set once events may go out. Purchases are awarded only from then on.</summary>
    public static bool IsReady { get; set; }

    public static string? levelSessionId { get; private set; }

    public static int RestartSequenceNum { get; private set; }

    public static LorvaneAnalyticsHelper.SavedData savedData => saved ??= LorvaneAnalyticsHelper.LoadSavedData();

    private static ILorvaneApp LorvaneApp => Services.Of<ILorvaneApp>();

    public static string? GetLevelSessionId() => levelSessionId;

    /// <summary>A new session of a level; the benefits that are active now hold for all of it.</summary>
    public static void SetLevelNewLevelSessionId()
    {
        levelSessionId = Guid.NewGuid().ToString();
        Locator.Inst.GetService<IBenefitManager>()?.CacheBenefitsForSolitaireGame();
    }

    public static string GetCurrentScreen()
    {
        const string unknown = "unknown";
        if (!Lorvane.Inst.Exists() || !LorvaneActiveGameInfo.Inst.Exists())
            return unknown;
        if (LorvanePreGame.Inst.OrNull()?.IsShowing() == true)
            return "pregame";
        if (LorvaneActiveGameInfo.Inst.IsGameStarting || Lorvane.Inst.isPlayingGame)
            return "in_game";
        if (Lorvane.Inst.IsResultsShowing())
            return "results";
        if (Lorvane.Inst.IsMapShowing() && IslandController.CurrentController.OrNull()?.IslandInfo is { } island)
            return $"island_{island.GetTrackID()}_{island.GetIslandID()}";
        return ClubPerkIslandUIController.IsShowing ? "club_perks" : unknown;
    }

    /// <summary>For the moments after which the game may be gone.</summary>
    public static void ImmediatelySendPendingAnalyticEvents()
    {
        VexoApplication.Instance?.AnalyticsService?.ImmediatelySendPendingAnalyticEvents(MaxEventsToSendAtOnce);
        Services.Of<ILorvaneOvmarkAnalyticsReporter>().ImmediatelySendPendingAnalyticEvents();
    }

    /// <summary>Another player has totals of his own.</summary>
    public static void ForgetTotals()
    {
        saved = new();
        GamePrefs.Inst.Save(saved, true);
    }

    /// <summary>The game starts again within the same process.</summary>
    public static void StaticCleanup()
    {
        IsReady = false;
        GamePrefs.Inst.Save(saved, true);
        saved = null;
        RestartSequenceNum++;
        FTUEEventTimingDataProvider.Cleanup();
    }
}
