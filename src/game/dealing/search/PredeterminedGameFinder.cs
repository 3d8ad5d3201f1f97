using System.Collections;
using System.Diagnostics;
using Simulation;
using static PredeterminedGameDataContainers;

namespace SmartDealer;

/// <summary>
/// Looks for values with which a board is won about as often as wanted, by dealing at random and playing each deal many times, and gives
/// them to the real cards. The work is spread over frames; it draws from its own stretch of chance, so that the outcome depends neither
/// on the frames nor on what else the game draws meanwhile.
/// </summary>
public sealed class PredeterminedGameFinder(IPredeterminedCardDealer predeterminedDealer, ICardDealer randomCardDealer,
    ISolitaireSimulator solitaireSimulator, IPredeterminedGameSimulation gameSimulator, IPredeterminedGameLevelSettingFinder gameSettingFinderService)
{
    public const int MAX_DEALS_TO_SIMULATE = 10000;

    /// <summary>The deals of one batch, which takes as many frames as it needs.</summary>
    public static readonly int DEALS_TO_SIMULATE_PER_FRAME = 100;

    /// <summary>About a millisecond's work, and few enough frames to end before the cards turn.</summary>
    private const int DealsAtOnce = 3;
    private static readonly TimeSpan MostOfFrame = TimeSpan.FromMilliseconds(2);

    private readonly List<SimulationDealResult> results = [];
    private IReadOnlyList<ICard> playfieldCards = [];
    private IReadOnlyList<ICard> stockCards = [];
    private float targetWinRate;
    private ulong chance = Chance.State;
    private int dealsLeft;

    /// <summary>Whether the last batch has given the cards their values.</summary>
    public bool HasFoundDeal { get; private set; }

    public IEnumerator StartToFindGameWithTargetWinRate(IReadOnlyList<ICard> playfieldCards, IReadOnlyList<ICard> stockCards, float targetWinRate,
        Action<SimulationResult>? OnFindDeal)
    {
        (this.playfieldCards, this.stockCards, this.targetWinRate) = (playfieldCards, stockCards, targetWinRate);
        predeterminedDealer.CacheOriginallyUnassignedCards(solitaireSimulator.InitialPlayfieldCards, solitaireSimulator.InitialStockCards);
        return RunBatch(gameSettingFinderService.IsGameFinderV2Enabled() ? TakeBestDeal : TakeFirstDeal, OnFindDeal);
    }

    public IEnumerator ContinueToFindGameWithTargetWinRate(Action<SimulationResult>? OnFindDeal) => RunBatch(TakeFirstDeal, OnFindDeal);

    private IEnumerator RunBatch(Func<Action<SimulationResult>?, bool> judgeNextDeal, Action<SimulationResult>? OnFindDeal)
    {
        HasFoundDeal = false;
        dealsLeft = DEALS_TO_SIMULATE_PER_FRAME;
        results.Clear();
        while (RunForOneFrame(judgeNextDeal, OnFindDeal))
            yield return null;
    }

    /// <summary>True while the batch isn't through.</summary>
    private bool RunForOneFrame(Func<Action<SimulationResult>?, bool> judgeNextDeal, Action<SimulationResult>? OnFindDeal)
    {
        var began = Stopwatch.GetTimestamp();
        var outside = Chance.State;
        Chance.State = chance;
        try
        {
            for (var deals = 0; deals < DealsAtOnce && dealsLeft > 0 && !HasFoundDeal; deals++)
            {
                dealsLeft--;
                HasFoundDeal = judgeNextDeal(OnFindDeal);
                if (Stopwatch.GetElapsedTime(began) >= MostOfFrame)
                    break;
            }
        }
        finally
        {
            (chance, Chance.State) = (Chance.State, outside);
        }
        return dealsLeft > 0 && !HasFoundDeal;
    }

    private bool TakeFirstDeal(Action<SimulationResult>? OnFindDeal)
    {
        var isAcceptable = gameSimulator.IsRandomlyDealtGameAcceptable(targetWinRate, solitaireSimulator, predeterminedDealer, randomCardDealer, OnFindDeal);
        if (isAcceptable)
            RepeatDealOnRealCards();
        else
            predeterminedDealer.ResetCardsToUnassignedValues();
        return isAcceptable;
    }

    private bool TakeBestDeal(Action<SimulationResult>? OnDealResults)
    {
        var chanceBefore = Chance.State;
        var (isAcceptable, winRate, distance, playInstructions) =
            gameSimulator.IsRandomlyDealtGameAcceptable_V2(targetWinRate, solitaireSimulator, predeterminedDealer, randomCardDealer);
        if (isAcceptable)
            results.Add(new SimulationDealResult
            {
                winRate = winRate,
                winRateThreshold = distance,
                playInstructions = playInstructions,
                chanceBefore = chanceBefore,
            });
        predeterminedDealer.ResetCardsToUnassignedValues();
        if (dealsLeft > 0 || results.Count == 0)
            return false;

        results.Sort();
        Chance.State = results[0].chanceBefore;
        randomCardDealer.ResetDeck();
        PredeterminedGameSimulation.PredetermineDealForSimulation(predeterminedDealer, randomCardDealer, solitaireSimulator);
        RepeatDealOnRealCards();
        OnDealResults?.Invoke(new SimulationResult(results[0].winRate, targetWinRate, true) { bestDealResult = results[0] });
        return true;
    }

    private void RepeatDealOnRealCards() => predeterminedDealer.DetermineCards(playfieldCards, stockCards, randomCardDealer, isForSimulation: false);
}
