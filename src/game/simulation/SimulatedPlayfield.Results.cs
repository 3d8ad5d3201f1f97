/*
 * Plays the games one after another and adds up what they would pay. Simulate calls SimulateSingle
 * for each game, which sets up the board, plays to the end and hands the outcome to
 * GatherSimulationResultStats. While a game runs, CountForStreak and PayBonusCard gather coins in
 * activeStreakBonus; the other payouts are worked out after a win, from the stock left and the
 * turns taken. The active counters belong to one game and need StartScoring before the next, while
 * the totals run on. Without a scoring table from ReadPayouts, games are counted but no coins.
 */
using static Card;

namespace Simulation;

/// <summary>Runs of games, and what they came to.</summary>
public sealed partial class SimulatedPlayfield
{
    private const int CloseCards = 2;
    private const float Percent = 0.01f;

    private ScoringTable? scoringTable;
    private IScoringContext? scoringContext;
    private int entryCost = PlayfieldData.DefaultDefaultEntryCost;
    private int timeStarSeconds = PlayfieldData.DefaultDefaultSecondsGivenForTimeStar;
    private MinWinPayoutConfig? minWinPayout;

    private int activeStreakCount;
    /// <summary>
    /// In coins, not percent: OfEntryCost has already been applied to whatever is added here.
    /// </summary>
    private float activeStreakBonus;
    private int activeNumTurns;
    private int activeStreakMeterCount;
    private int prevStreakMeterMilestone;
    private int nextStreakMeterMilestone;
    /// <summary>
    /// Index in the table's flowers of the milestone that is still to be reached.
    /// </summary>
    private int reachedMilestoneIndex;
    private bool temporarilyDisableStreaks;

    public float ApproximatedWinRate => NumGamesSimulated == 0 ? 0 : (float)NumGamesWon / NumGamesSimulated;

    public int NumGamesSimulated { get; private set; }

    public int NumGamesWon { get; private set; }

    /// <summary>Won or lost by at most two cards.</summary>
    public int NumCloseGamesSimulated { get; private set; }

    public double TotalCoinsWon { get; private set; }

    public double TotalStreakCoinsWon { get; private set; }

    public double TotalStockCoinsWon { get; private set; }

    public double TotalTimeCoinsWon { get; private set; }

    public double TotalCompletionCoinsWon { get; private set; }

    public long TotalCoinSpent => (long)NumGamesSimulated * entryCost;

    /// <summary>The part of the entry costs that came back.</summary>
    public float CoinMargin => (float)(TotalCoinsWon / TotalCoinSpent);

    public void ResetWinRate() => NumGamesWon = NumGamesSimulated = 0;

    public void SimulateGames(int numGames, bool shouldRecordFirstWinOrLoss) => Simulate(numGames, numGames, 0, true);

    /// <summary>Plays at least so many games, and more until the time or the greatest number is reached.</summary>
    /// <param name="highConsistencyMode">Leaves the source of chance where it doesn't depend on how the games went.</param>
    public int Simulate(int minTimes, int maxTimes, float maxRealTime, bool highConsistencyMode)
    {
        var hadError = LastError != null;
        var deadline = DateTime.UtcNow.Ticks + (long)Math.Ceiling(maxRealTime * TimeSpan.TicksPerSecond);
        var games = 0;
        // The minimum is played even past the deadline; the clock matters only between the minimum
        // and the maximum. With both equal, as from SimulateGames, the time has no say.
        while (games < minTimes || games < maxTimes && DateTime.UtcNow.Ticks < deadline)
        {
            // A longer game draws more random numbers, so going on from where it stopped would
            // make the next game depend on it. The state from before the game is put back instead,
            // and CycleRandomSeed moves it on; without that step each game would start from the
            // same state.
            var chance = Chance.State;
            SimulateSingle();
            if (highConsistencyMode)
            {
                Chance.State = chance;
                CycleRandomSeed();
            }
            games++;
        }
        CreateActiveStateFromInitialState();
        // Logs one error for the whole run, the last, and none if LastError was already set when
        // the run began.
        if (!hadError && LastError != null)
            Log.Exception(LastError);
        return games;
    }

    private static void CycleRandomSeed()
    {
        for (var left = Chance.Range(31, 96); left > 0; left--)
            Chance.Source.Next();
    }

    private void SimulateSingle()
    {
        // Counted before play, so that a game that throws still adds to the games and to their
        // cost.
        NumGamesSimulated++;
        try
        {
            CreateActiveStateFromInitialState();
            SimulatePlayingUntilGameEnd();
            if (remainingPfCount < 0)
                throw new InvalidOperationException("logic error: negative remainingPfCount");
        }
        catch (Exception e)
        {
            LastError = e;
        }
        GatherSimulationResultStats();
    }

    private void ReadPayouts(IPlayfieldData? level)
    {
        if (LorvaneGlobals.Inst.OrNull()?.minWinPayoutConfig is { minWinPayoutEnabled: true } payout)
            minWinPayout = payout;
        // Without a level the entry cost and star seconds keep their defaults, and scoringTable
        // stays null.
        if (level == null)
            return;
        scoringTable = level.ScoringTable;
        scoringContext = level as IScoringContext;
        entryCost = level.DefaultEntryCost;
        timeStarSeconds = level.DefaultSecondsGivenForTimeStar;
    }

    private void StartScoring()
    {
        reachedMilestoneIndex = activeNumTurns = activeStreakMeterCount = activeStreakCount = prevStreakMeterMilestone = 0;
        activeStreakBonus = 0;
        nextStreakMeterMilestone = MilestoneAt(0);
    }

    private int MilestoneAt(int index) =>
        scoringTable is { flowers: { } milestones } && index < milestones.Length ? milestones[index].streakCount : NoMilestone;

    private void CountForStreak(SimulatedCard card)
    {
        // Cards taken as a side effect add neither to the streak nor to the progress of the
        // boomerang.
        if (temporarilyDisableStreaks)
            return;
        activeStreakCount++;
        boomerang.UpdateProgressFromStreakIncrease(1);
        if (scoringTable != null)
            AddToStreakScore(scoringTable, card.cardType == CardType.NormalBonus);
    }

    private void AddToStreakScore(ScoringTable table, bool isBonusCard)
    {
        var percent = table.GetStreakBonus(activeStreakCount, true, scoringContext!);
        if (isBonusCard)
            percent += table.bonusCardBonus;
        // The test is for equality, so milestones have to rise: with 5 and then 12, the fifth and
        // the twelfth card earn the extra percent. After the last one the target is NoMilestone.
        if (++activeStreakMeterCount == nextStreakMeterMilestone)
        {
            percent += table.flowers[reachedMilestoneIndex++].bonusAmount;
            prevStreakMeterMilestone = activeStreakMeterCount;
            nextStreakMeterMilestone = MilestoneAt(reachedMilestoneIndex);
        }
        activeStreakBonus += OfEntryCost(percent);
    }

    private void PayBonusCard()
    {
        if (scoringTable != null)
            activeStreakBonus += OfEntryCost(scoringTable.bonusCardBonus);
    }

    private void GatherSimulationResultStats()
    {
        // Streak coins are kept even when the game is lost, so they are added before the outcome
        // is looked at.
        TotalStreakCoinsWon += activeStreakBonus;
        TotalCoinsWon += activeStreakBonus;
        if (remainingPfCount != 0)
        {
            if (remainingPfCount <= CloseCards)
                NumCloseGamesSimulated++;
            return;
        }
        NumGamesWon++;
        // A win is close when the stock had nearly run out, a loss when one or two cards were
        // still on the table.
        if (remainingStockCards.Count <= CloseCards)
            NumCloseGamesSimulated++;
        if (scoringTable != null)
            GatherWinningBonuses(scoringTable);
    }

    private void GatherWinningBonuses(ScoringTable table)
    {
        var completion = OfEntryCost(table.winningBonus);
        var stockPercent = 0f;
        for (var i = 0; i < remainingStockCards.Count; i++)
            stockPercent += table.GetStockBonus(i, scoringContext!);
        var stock = OfEntryCost(stockPercent);
        // Turns stand in for time: 40 turns at 0.8 a second are 50 seconds, so of 120 star seconds
        // 70 are left.
        var time = OfEntryCost(table.CalculateTimeBonusPercentOfBet(timeStarSeconds - activeNumTurns / TypicalMovesPerSecond));
        var total = activeStreakBonus + completion + stock + time;
        // Lifts a poor win to the entry cost plus a random extra. With an entry cost of 1000, a
        // total of 700 and an extra of 10 percent, completion grows by 300 + 100, and the win pays
        // 1100.
        if (total < entryCost && minWinPayout != null)
        {
            var extra = Chance.Range(minWinPayout.GetAddMinEntryPercentage(), minWinPayout.GetAddMaxEntryPercentage());
            completion += entryCost - total + OfEntryCost(extra);
        }
        TotalCompletionCoinsWon += completion;
        TotalStockCoinsWon += stock;
        TotalTimeCoinsWon += time;
        // The streak coins are left out here because GatherSimulationResultStats has already added
        // them.
        TotalCoinsWon += completion + stock + time;
    }

    private float OfEntryCost(float percent) => percent * Percent * entryCost;
}
