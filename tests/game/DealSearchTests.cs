/*
 * Checks that the deal search reaches a wanted win rate, first on fifty boards that exist only in
 * simulation and then on a table of real cards. Both tests seed Chance, build the finder through
 * Search and drive it to its end with Run. They then measure the deal by playing thousands of
 * simulated games and compare the rate with the target or with the rate that the search reported.
 */
using System.Collections;
using System.Collections.Concurrent;
using Simulation;
using SmartDealer;
using Studio.Levels;
using static Card;
using static PredeterminedGameDataContainers;

namespace Tests.Game;

/// <summary>Deals that are looked for so that a level is won as often as wanted.</summary>
public class DealSearchTests
{
    [Fact]
    public void Fifty_boards_are_won_as_often_as_wanted()
    {
        const float Target = 0.5f;
        var won = new ConcurrentBag<float>();
        Parallel.For(0, 50, number =>
        {
            Chance.Seed(number);
            var level = new PlayfieldData
            {
                cardData = LayoutMaker.Make(12, 24), mokuRedMax = 0, mokuBlackMax = 0, mokuBlossomMax = 0, mokuVolcanoMax = 0,
            };
            var (finder, simulation) = Search(new LevelBoard(level, 22), isForBest: true);
            Run(finder.StartToFindGameWithTargetWinRate([], [], Target, null));
            // A search without a deal adds nothing to the bag, so failures show only in its count:
            // at least 45 of the 50 boards must get one.
            if (!finder.HasFoundDeal)
                return;
            // The finder worked with this same simulation, so its rate is reset before the 4000
            // games that are to be measured.
            simulation.ResetWinRate();
            simulation.SimulateGames(4000, false);
            won.Add(simulation.ApproximatedWinRate);
        });
        Assert.InRange(won.Count, 45, 50);
        Assert.All(won, static rate => Assert.InRange(rate, Target - 0.03f, Target + 0.03f));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_real_cards_get_the_deal_that_was_found(bool isForBest)
    {
        using var table = new CardTable();
        // Six stacks of two and 16 stock cards make 28 cards, all with rank 0 and no suit, so
        // their values have to come from the search.
        for (var i = 0; i < 6; i++)
            table.Stack(table.Card(0, Suit.None), table.Card(0, Suit.None, i == 0 ? CardType.HazardTrap : CardType.Normal));
        for (var i = 0; i < 16; i++)
            table.Game.StockCards().AddCardToTop(table.Card(0, Suit.None));
        Chance.Seed(3);
        var (finder, _) = Search(table.Game, isForBest);
        // Taken after Search has built everything, so that only the run of the finder is compared.
        var chance = Chance.State;
        SimulationResult? result = null;
        Run(finder.StartToFindGameWithTargetWinRate(table.Game.GetCurrentLevelPlayFieldCards(), table.Game.GetCurrentStockCards(), 0.5f,
            found => result = found));

        Assert.True(finder.HasFoundDeal);
        // The search keeps its own chance, whatever the frames between.
        Assert.Equal(chance, Chance.State);
        Assert.All(table.Game.PlayfieldCards().GetAllCards(), static card => Assert.False(card.IsUnassigned()));
        // A fresh simulation reads the table itself, which shows that the found values reached the
        // real cards and not just the finder's own simulation.
        var played = SimulatedPlayfield.CreateSimulatedPlayfield(table.Game, SimulatedPlayerType.HighSkill, null, null, false);
        played.SimulateGames(2000, false);
        Assert.InRange(played.ApproximatedWinRate, result!.currWinRate - 0.15f, result.currWinRate + 0.15f);
    }

    /// <summary>
    /// The weighted dealer, the finder and the caller share one simulation; it is returned too
    /// because the caller measures with it.
    /// </summary>
    private static (PredeterminedGameFinder, SimulatedPlayfield) Search(ILorvaneGameState board, bool isForBest)
    {
        var simulation = SimulatedPlayfield.CreateSimulatedPlayfield(board, SimulatedPlayerType.HighSkill, null, null, forPredeterminingGame: true);
        return (new PredeterminedGameFinder(new PredeterminedCardDealer(), new FixedWeightCardDealer(simulation, 1), simulation,
            new PredeterminedGameSimulation(), new Switches(isForBest)) { MostFrames = int.MaxValue }, simulation);
    }

    /// <summary>
    /// Ignores whatever the search yields, so nothing waits between two steps.
    /// </summary>
    private static void Run(IEnumerator search)
    {
        while (search.MoveNext())
        {
        }
    }

    private sealed class Switches(bool isForBest) : IPredeterminedGameLevelSettingFinder
    {
        public PredeterminedGameLevelSetting? GetSetting(TrackAndLevel trackAndLevel, bool forFirstTimePlay) => null;

        public bool AreSimCalculationsEnabledOutsideOfBand() => false;

        public bool AreSimCalculationsEnabledForAllLevels() => false;

        public bool IsGameFinderV2Enabled() => isForBest;
    }
}
