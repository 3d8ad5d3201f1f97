/*
 * Judges a random deal by playing it. One deal goes onto the simulator's own cards, ten games weed
 * out deals that are not won at all, and a longer run then measures the win rate against the
 * target. Both judging methods share this path; the one with the callback also reports an accepted
 * deal and records its rate. The dealt values stay on the simulator's cards afterwards, so the
 * caller has to reset them before the next deal.
 */
using Simulation;

namespace SmartDealer;

public interface IPredeterminedGameSimulation
{
    bool IsRandomlyDealtGameAcceptable(float targetWinRate, ISolitaireSimulator solitaireSimulator, IPredeterminedCardDealer predeterminedDealer,
        ICardDealer randomCardDealer, Action<PredeterminedGameDataContainers.SimulationResult>? OnDealFound);

    (bool isAcceptable, float winRate, float distance, List<string> playInstructions) IsRandomlyDealtGameAcceptable_V2(float targetWinRate,
        ISolitaireSimulator solitaireSimulator, IPredeterminedCardDealer predeterminedDealer, ICardDealer randomCardDealer);
}

/// <summary>Deals values at random and plays the deal, to judge whether it is won about as often as wanted.</summary>
public sealed class PredeterminedGameSimulation : IPredeterminedGameSimulation
{
    public static readonly int NUM_SIMS_FOR_WINNABLE_CHECK = 10;
    public static readonly int NUM_SIMS_FOR_APPROX_WIN_RATE = 100;
    public static readonly float WinRateOkThreshold = 0.15f;

    /// <summary>Goes into the report on the deal that was found.</summary>
    public static float ApproxWinRateOfLastOkLevel { get; private set; }

    public bool IsRandomlyDealtGameAcceptable(float targetWinRate, ISolitaireSimulator solitaireSimulator,
        IPredeterminedCardDealer predeterminedDealer, ICardDealer randomCardDealer,
        Action<PredeterminedGameDataContainers.SimulationResult>? OnDealFound)
    {
        var (isAcceptable, winRate, _, _) =
            IsRandomlyDealtGameAcceptable_V2(targetWinRate, solitaireSimulator, predeterminedDealer, randomCardDealer);
        // The callback runs before the static rate is updated, so a listener that reads
        // ApproxWinRateOfLastOkLevel still sees the deal accepted before this one.
        if (isAcceptable)
            OnDealFound?.Invoke(new PredeterminedGameDataContainers.SimulationResult(winRate, targetWinRate, true));
        UpdateApproximatedWinRate(isAcceptable, winRate);
        return isAcceptable;
    }

    /// <summary>A deal that is never won in the first few games is given up at once.</summary>
    public (bool isAcceptable, float winRate, float distance, List<string> playInstructions) IsRandomlyDealtGameAcceptable_V2(float targetWinRate,
        ISolitaireSimulator solitaireSimulator, IPredeterminedCardDealer predeterminedDealer, ICardDealer randomCardDealer)
    {
        randomCardDealer.ResetDeck();
        PredetermineDealForSimulation(predeterminedDealer, randomCardDealer, solitaireSimulator);
        // Counts add up from one SimulateGames call to the next, so without this the games of the
        // previous deal would blend into this rate.
        solitaireSimulator.ResetWinRate();
        solitaireSimulator.SimulateGames(NUM_SIMS_FOR_WINNABLE_CHECK, true);
        if (solitaireSimulator.ApproximatedWinRate > 0)
            solitaireSimulator.SimulateGames(NUM_SIMS_FOR_APPROX_WIN_RATE, false);
        var winRate = solitaireSimulator.ApproximatedWinRate;
        var distance = Math.Abs(targetWinRate - winRate);
        // A target of 0.5 accepts 0.62 (distance 0.12) and refuses 0.3 (distance 0.2). The test
        // for more than zero matters with low targets: a rate of 0 is only 0.1 away from 0.1.
        return (winRate > 0 && distance <= WinRateOkThreshold, winRate, distance, []);
    }

    /// <summary>
    /// The finder repeats a chosen deal by restoring the chance state, resetting the deck and
    /// calling this again. Both callers must keep that order, or the same chance would give other
    /// cards.
    /// </summary>
    public static void PredetermineDealForSimulation(IPredeterminedCardDealer predeterminedDealer, ICardDealer randomCardDealer,
        ISolitaireSimulator solitaireSimulator) => predeterminedDealer.DetermineCards(solitaireSimulator.InitialPlayfieldCards,
        solitaireSimulator.InitialStockCards, randomCardDealer, isForSimulation: true);

    public static void UpdateApproximatedWinRate(bool isWinRateOk, float winRate)
    {
        // A refused deal leaves the rate of the last accepted one in place.
        if (isWinRateOk)
            ApproxWinRateOfLastOkLevel = winRate;
    }
}
