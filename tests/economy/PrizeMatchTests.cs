/*
 * Checks the three-of-a-kind beach game against its real reward table and against a tiny
 * unplayable one. The constructor installs the table in the globals and fixes the random seed; the
 * tests then ask an initializer for winning paths or let a simulation count the wins of each tier.
 * Both random tests play 10,000 games.
 */
using Tests.Data;

namespace Tests.Rewards;

/// <summary>The beach where three equal finds win.</summary>
public sealed class PrizeMatchTests : IDisposable
{
    private const int Games = 10_000;
    private const string Beach = "prize-match-beach";

    private readonly DataHost host = new();

    public PrizeMatchTests()
    {
        var owner = new GameObject();
        // In Unity, a component added to an inactive object does not get its Awake call, so the
        // globals stand without starting anything.
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.prizeMatchCfg = Resources.Load<PrizeMatchConfigDB>("tables/prizeMatchCfg");
        // A fixed seed repeats the same draws, so the statistical test gives the same verdict at
        // each run.
        Chance.Seed(5);
    }

    /// <summary>
    /// Looks the table up at each use, so a test that replaces it in the globals gets the new one
    /// here.
    /// </summary>
    private static PrizeMatchRewardInfoConfig Game => PrizeMatchConfigDB.Inst!.GetPrizeMatchRewardConfigForId(Beach)!;

    public void Dispose() => host.Dispose();

    [Fact]
    public void TheLastFindCompletesTheOnlyMatch()
    {
        var initializer = new PrizeMatchInitializer();
        for (var i = 0; i < Games; i++)
        {
            // Clears what the game before left under this key; the second call below must end on
            // the same find as the first.
            Services.Of<IOwnPrefsService>().DeleteKey(Beach);
            var path = initializer.PrecalculateAndGetPrizeMathWinPath(Game)!;
            Assert.InRange(path.Length, 4, 9);
            // With three winning finds in all and one of them last, the match cannot be complete
            // any earlier.
            Assert.Equal(3, path.Count(find => find == path[^1]));
            Assert.All(path.CountBy(static find => find).Where(find => find.Key != path[^1]), static find => Assert.InRange(find.Value, 1, 2));
            Assert.Equal(path[^1], initializer.PrecalculateAndGetPrizeMathWinPath(Game)![^1]);
        }
    }

    [Fact]
    public void PrizesAreAsLikelyAsTheirTableSays()
    {
        var wins = PrizeMatchSimulation.SimulateCalculatedSystem(Games, Beach)!;
        // The chance is in percent. At 25, between 2,350 and 2,650 wins of 10,000 pass.
        Assert.All(Game.rewardInfo, prize => Assert.Equal(prize.chance / 100f, wins[prize.tier] / (float)Games, 0.015f));
    }

    /// <summary>Too few other finds to fill the way: the game must not look for one for ever.</summary>
    [Fact]
    public void AGameThatCannotBePlayedHasNoWay()
    {
        // If tier-1 wins, tier-2 alone can fill the gaps, and at most twice: five finds at the
        // most.
        LorvaneGlobals.Inst!.prizeMatchCfg = new PrizeMatchConfigDB
        {
            prizeMatchConfigs = [new() { prizeMatchId = Beach, rewardInfo = [new() { tier = "tier-1", chance = 100 }, new() { tier = "tier-2" }] }],
        };
        Assert.Null(new PrizeMatchInitializer().PrecalculateAndGetPrizeMathWinPath(Game));
    }
}
