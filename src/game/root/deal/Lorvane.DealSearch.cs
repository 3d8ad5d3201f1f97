using System.Collections;
using Simulation;
using static LorvaneActiveGameInfo;
using static PredeterminedGameDataContainers;

/// <summary>
/// Some levels are not left to chance: while the cards are dealt, values are looked for with which the level is won as often as wanted.
/// </summary>
public partial class Lorvane
{
    private ulong? externalRandomState;

    public bool ShouldPredetermineCards() => GetPredeterminedSettingForCurrentLevel() != null && ActiveGameType == LorvaneGameType.Normal
        && (!IsTutorialLevels() || AreOnboardingIslandGoldStarTutorialLevels());

    public PredeterminedGameLevelSetting? GetPredeterminedSettingForCurrentLevel() => Services.Of<IPredeterminedGameWinRateController>()
        .GetPredeterminedSettingForCurrentLevel(GetCurrentLSD()!, GetCurrentTrackAndLevel(), trackLevelFromPlayfield);

    public bool AreOnboardingIslandGoldStarTutorialLevels() => GetCurrentPlayfieldData()
        is { playfieldTutorialState: LorvaneFtueType.Island0bLevel1CompletionStar or LorvaneFtueType.Island0bLevel3TimeStar };

    /// <summary>From here to the start of the search all chance follows from one seed, which is reported with the deal.</summary>
    public void SetSeedForPredeterminingGame()
    {
        seedForPredeterminingGame = Chance.Range(int.MinValue, int.MaxValue);
        externalRandomState = Chance.State;
        Chance.Seed(seedForPredeterminingGame);
    }

    /// <param name="stockCardsToDeal">The last is turned first. The one before it is set aside, unless there are two waste piles.</param>
    public IEnumerator PredetermineCards(IReadOnlyList<Card> stockCardsToDeal)
    {
        var (didFindDeal, targetWinRate, attempts) = (false, 0f, 0);
        yield return new RunAfterCurrentCoroutine(error =>
            CleanUpPredeterminedCardsCoro(error, didFindDeal, targetWinRate, attempts, seedForPredeterminingGame));

        var winRates = Locator.Inst.GetRequiredService<IPredeterminedGameWinRateController>();
        var stock = stockCardsToDeal.Where((_, i) => i != stockCardsToDeal.Count - 2 || IsDoubleWasteEnabled()).ToArray();
        targetWinRate = GetPredeterminedSettingForCurrentLevel()!.targetWinRate;
        var chance = Chance.State;
        RestoreRandomState();
        // Dealing is work enough for its frame.
        yield return null;
        var finder = MakeFinder(stock, chance);

        // Deals are counted against batches, so that with the usual sizes one batch is tried.
        var mostAttempts = PredeterminedGameFinder.MAX_DEALS_TO_SIMULATE / PredeterminedGameFinder.DEALS_TO_SIMULATE_PER_FRAME;
        attempts = PredeterminedGameFinder.DEALS_TO_SIMULATE_PER_FRAME;
        yield return finder.StartToFindGameWithTargetWinRate([.. PlayfieldCards().GetAllCards()], stock, targetWinRate, OnFound);
        while (!finder.HasFoundDeal && attempts < mostAttempts)
        {
            yield return null;
            attempts += PredeterminedGameFinder.DEALS_TO_SIMULATE_PER_FRAME;
            yield return finder.ContinueToFindGameWithTargetWinRate(OnFound);
        }
        didFindDeal = finder.HasFoundDeal;
        if (didFindDeal)
            ReportFoundDeal(winRates, targetWinRate);
        else
            OnPredetermineGameRunComplete?.Invoke(new SimulationResult(0, targetWinRate, false) { seed = seedForPredeterminingGame });

        void OnFound(SimulationResult result)
        {
            result.seed = seedForPredeterminingGame;
            OnPredetermineGameRunComplete?.Invoke(result);
        }
    }

    /// <summary>The simulation copies the board now, with the stock on its pile. The pile is free again before the deal needs it.</summary>
    private PredeterminedGameFinder MakeFinder(Card[] stock, ulong chance)
    {
        foreach (var card in stock)
            StockCards().AddCardToTop(card);
        try
        {
            // Its own dealer, as the real board changes while the search goes on.
            var simulation = SimulatedPlayfield.CreateSimulatedPlayfield(this, SimulatedPlayerType.HighSkill, null, null, forPredeterminingGame: true);
            return new PredeterminedGameFinder(new PredeterminedCardDealer(), new FixedWeightCardDealer(simulation, 1), simulation,
                new PredeterminedGameSimulation(), Locator.Inst.GetRequiredService<IPredeterminedGameLevelSettingFinder>()) { ChanceOfSearch = chance };
        }
        finally
        {
            StockCards().ClearDeck();
        }
    }

    private void ReportFoundDeal(IPredeterminedGameWinRateController winRates, float targetWinRate)
    {
        var level = GetCurrentLSD()!;
        var isFirstSession = winRates.ShouldApplyTargetWinRatesForFirstUserSession();
        Services.Of<IPredeterminedGameAnalytics>().SendFoundDealEvent(!level.completed, targetWinRate, seedForPredeterminingGame,
            isFirstSession ? winRates.GetSessionGuid() : "", isFirstSession,
            isFirstSession ? winRates.GetOriginalTargetWinRateForLevel(level, GetCurrentTrackAndLevel()) : 0);
        winRates.CheckAndUpdateCurrSessionGamesCount();
    }

    private void CleanUpPredeterminedCardsCoro(Exception? error, bool didFindDeal, float targetWinRate, int attempts, int seed)
    {
        RestoreRandomState();
        if (!didFindDeal)
            Services.Of<IPredeterminedGameAnalytics>().SendFailedToFindDealEvent(GetCurrentLSD() is not { completed: true }, targetWinRate, attempts, seed);
        if (error is not (null or UpdateManagerShutdownException))
            HOKU.Error("Exception in predeterming cards coro", HOKU.Topic.SOLITAIRE_GAME, error);
    }

    private void RestoreRandomState()
    {
        if (externalRandomState is { } state)
            Chance.State = state;
        externalRandomState = null;
    }
}
