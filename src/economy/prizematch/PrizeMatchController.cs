/// <summary>Prepares each game as its board begins to show.</summary>
public class PrizeMatchController(IPrizeMatchAnalytics analytics, PrizeMatchInitializer initializer)
{
    private PrizeMatchView? view;

    public string[] PrizeMatchWinPath { get; private set; } = [];

    /// <summary>
    /// The board calls this while it is created, before the asset loader adds its own handlers to
    /// ViewShown. Handlers run in the order they were added, so the path and the board are ready
    /// when the loader's caller hears of the start.
    /// </summary>
    public void RegisterView(PrizeMatchView view)
    {
        this.view = view;
        view.ViewShown += OnPrizeMatchViewShown;
        view.ViewDestroyed += OnPrizeMatchViewDestroyed;
    }

    public void OnPrizeMatchViewShown(PrizeMatchRewardInfoConfig config, GameObject tiles)
    {
        analytics.SendShowEvent(config.prizeMatchId);
        // The path has to be stored before the board is initialized, because the board takes it
        // from PrizeMatchWinPath at that moment. A null path means that no winner was drawn or
        // that the tiers cannot fill a path.
        if (initializer.PrecalculateAndGetPrizeMathWinPath(config) is { } path)
            PrizeMatchWinPath = path;
        else
        {
            HOKU.Error("PrizeMatchController => OnPrizeMatchViewShown Prize Match Win Path Is Null, initializing default path", HOKU.Topic.PRIZE_MATCH);
            PrizeMatchWinPath = config.defaultWinPath;
        }
        view.OrNull()?.InitializePrizeMatchBoard();
    }

    /// <summary>
    /// Runs when the board starts to hide, not when it is destroyed.
    /// </summary>
    public void OnPrizeMatchViewDestroyed()
    {
        view?.ViewShown -= OnPrizeMatchViewShown;
        view?.ViewDestroyed -= OnPrizeMatchViewDestroyed;
    }
}

public interface IPrizeMatchAnalytics
{
    void SendShowEvent(string configId);

    void SendResultEvent(string tier, string configId, string rewardId);
}

public sealed class PrizeMatchAnalytics : IPrizeMatchAnalytics
{
    public const string PRIZE_MATCH_ACTION = "prize_match";
    public const string PRIZE_MATCH_RESULT_ACTION = "prize_match_result";
    private const int NoTier = -1;

    /// <summary>What the game is the reward for.</summary>
    public static int SeasonalEventTier { get; set; } = NoTier;

    public void SendShowEvent(string configId) =>
        UIAnalyticHelper.SendLegacyUIEvent(PRIZE_MATCH_ACTION, "show", configId, SeasonalEventTier.ToString(), "", 0, 0);

    public void SendResultEvent(string tier, string configId, string rewardId)
    {
        UIAnalyticHelper.SendLegacyUIEvent(PRIZE_MATCH_RESULT_ACTION, tier, configId, SeasonalEventTier.ToString(), "", 0, 0, rewardId);
        // The tier is static and outlives the board, so it is reset once the result is sent.
        // Otherwise a later event could carry the tier of this game.
        SeasonalEventTier = NoTier;
    }
}
