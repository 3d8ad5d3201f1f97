using System.Collections;
using System.Diagnostics;
using Simulation;
using static PredeterminedGameDataContainers;

namespace SmartDealer;

/// <summary>
/// Looks for values with which a board is won about as often as wanted, by dealing at random and playing each deal many times, and gives
/// them to the real cards. The work is spread over frames; it draws from its own stretch of chance, so that the outcome doesn't depend on
/// what else the game draws meanwhile.
/// </summary>
public sealed class PredeterminedGameFinder(IPredeterminedCardDealer predeterminedDealer, ICardDealer randomCardDealer,
    ISolitaireSimulator solitaireSimulator, IPredeterminedGameSimulation gameSimulator, IPredeterminedGameLevelSettingFinder gameSettingFinderService)
{
    public const int MAX_DEALS_TO_SIMULATE = 10000;

    /// <summary>The deals of one batch, which takes as many frames as it needs. Who looks for the best goes on while there is time.</summary>
    public static readonly int DEALS_TO_SIMULATE_PER_FRAME = 100;

    /// <summary>Nearly all deals are won always or never. It takes many until one stands near the target, and that one is worth many games.</summary>
    private const int MostDeals = 1000;
    private const int GamesToBeSure = 3000;
    private const int GamesBetweenLooks = 50;
    private const float CloseEnough = 0.015f;

    private IReadOnlyList<ICard> playfieldCards = [];
    private IReadOnlyList<ICard> stockCards = [];
    private float targetWinRate;
    private int frames;

    /// <summary>A slow machine searches less. Without a limit the outcome is always the same.</summary>
    internal static TimeSpan MostOfFrame { get; set; } = TimeSpan.FromMilliseconds(3);

    /// <summary>Less than the shortest deal takes until its cards turn. From then on the best so far will do.</summary>
    public int MostFrames { get; init; } = 60;

    /// <summary>Where the search's own stretch of chance stands.</summary>
    public ulong ChanceOfSearch { get; set; } = Chance.State;

    /// <summary>Whether the last batch has given the cards their values.</summary>
    public bool HasFoundDeal { get; private set; }

    public IEnumerator StartToFindGameWithTargetWinRate(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard> stockCards, float targetWinRate,
        Action<SimulationResult>? OnFindDeal)
    {
        (this.playfieldCards, this.stockCards, this.targetWinRate) = (playfieldCards, stockCards, targetWinRate);
        predeterminedDealer.CacheOriginallyUnassignedCards(solitaireSimulator.InitialPlayfieldCards, solitaireSimulator.InitialStockCards);
        return Spread(gameSettingFinderService.IsGameFinderV2Enabled() ? TakeBestDeal(OnFindDeal) : TakeFirstDeal(OnFindDeal));
    }

    public IEnumerator ContinueToFindGameWithTargetWinRate(Action<SimulationResult>? OnFindDeal) => Spread(TakeFirstDeal(OnFindDeal));

    /// <summary>Takes some steps each frame. The first frame has copied the board, which is enough for one.</summary>
    private IEnumerator Spread(IEnumerator steps)
    {
        HasFoundDeal = false;
        do
            yield return null;
        while (RunForOneFrame(steps));
    }

    private bool RunForOneFrame(IEnumerator steps)
    {
        frames++;
        var began = Stopwatch.GetTimestamp();
        var outside = Chance.State;
        Chance.State = ChanceOfSearch;
        try
        {
            while (steps.MoveNext())
                if (Stopwatch.GetElapsedTime(began) >= MostOfFrame)
                    return true;
            return false;
        }
        finally
        {
            (ChanceOfSearch, Chance.State) = (Chance.State, outside);
        }
    }

    private IEnumerator TakeFirstDeal(Action<SimulationResult>? OnFindDeal)
    {
        for (var deals = 0; deals < DEALS_TO_SIMULATE_PER_FRAME && !HasFoundDeal; deals++)
        {
            HasFoundDeal = gameSimulator.IsRandomlyDealtGameAcceptable(targetWinRate, solitaireSimulator, predeterminedDealer, randomCardDealer, OnFindDeal);
            if (HasFoundDeal)
                RepeatDealOnRealCards();
            else
                predeterminedDealer.ResetCardsToUnassignedValues();
            yield return null;
        }
    }

    private IEnumerator TakeBestDeal(Action<SimulationResult>? OnDealResults)
    {
        // The first game has its code compiled, which is a frame's work.
        solitaireSimulator.SimulateGames(1, false);
        predeterminedDealer.ResetCardsToUnassignedValues();
        yield return null;

        SimulationDealResult? best = null;
        for (var deals = 0; IsWorthAnotherDeal(deals, best); deals++)
        {
            var chanceBefore = Chance.State;
            var (isAcceptable, winRate, distance, playInstructions) =
                gameSimulator.IsRandomlyDealtGameAcceptable_V2(targetWinRate, solitaireSimulator, predeterminedDealer, randomCardDealer);
            yield return null;
            while (isAcceptable && MayBeRight())
            {
                solitaireSimulator.SimulateGames(GamesBetweenLooks, false);
                (winRate, distance) = (solitaireSimulator.ApproximatedWinRate, Math.Abs(targetWinRate - solitaireSimulator.ApproximatedWinRate));
                yield return null;
            }
            if (isAcceptable && distance <= (best?.winRateThreshold ?? PredeterminedGameSimulation.WinRateOkThreshold))
                best = new SimulationDealResult
                {
                    winRate = winRate,
                    winRateThreshold = distance,
                    playInstructions = playInstructions,
                    chanceBefore = chanceBefore,
                };
            predeterminedDealer.ResetCardsToUnassignedValues();
        }
        if (best == null)
            yield break;
        DealAgain(best.chanceBefore);
        RepeatDealOnRealCards();
        HasFoundDeal = true;
        OnDealResults?.Invoke(new SimulationResult(best.winRate, targetWinRate, true) { bestDealResult = best });
    }

    private void DealAgain(ulong chanceBefore)
    {
        Chance.State = chanceBefore;
        randomCardDealer.ResetDeck();
        PredeterminedGameSimulation.PredetermineDealForSimulation(predeterminedDealer, randomCardDealer, solitaireSimulator);
    }

    private bool IsWorthAnotherDeal(int deals, SimulationDealResult? best)
    {
        var hasTime = deals < MostDeals && frames < MostFrames;
        return best == null ? hasTime || deals < DEALS_TO_SIMULATE_PER_FRAME : hasTime && best.winRateThreshold > CloseEnough;
    }

    /// <summary>Two standard deviations.</summary>
    private bool MayBeRight() => solitaireSimulator.NumGamesSimulated < GamesToBeSure
        && Math.Abs(targetWinRate - solitaireSimulator.ApproximatedWinRate) <= 1 / MathF.Sqrt(solitaireSimulator.NumGamesSimulated);

    private void RepeatDealOnRealCards() => predeterminedDealer.DetermineCards(playfieldCards, stockCards, randomCardDealer, isForSimulation: false);
}
