/*
 * Plays 100,000 drops at the treasure shrine with the game's own tables and compares the wins and
 * their worth with the stated chances and the price. It also checks that each of the six slots has
 * twenty recorded falls.
 */
using Tests.Data;

namespace Tests.Events;

public sealed class ShrineTests : IDisposable
{
    /// <summary>What a free game is worth in coins.</summary>
    private const int Ticket = 2000;

    private readonly DataHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Drops_win_by_the_stated_odds_and_bring_back_less_than_they_cost()
    {
        var shrine = Resources.Load<TreasureShrineCfgDB>("tables/treasureShrineCgfDB")!.Active;
        var falls = Resources.Load<PhysicsRecordingData>("shrine/falls")!;
        var rewards = Resources.Load<RewardCfgDB>("tables/rewardCfg")!;
        var playback = new GameObject().AddComponent<WinomaticPlayback>();
        playback.chances = [.. Enumerable.Range(0, 6).Select(static slot => new WinomaticPlayback.Chance { rewardIndex = slot })];
        playback.SetChances(shrine.GetChances());
        // The fixed seed repeats the same drops in each run, so the ranges below cannot fail by
        // chance.
        var random = new Random(1);
        var (won, paid) = (new int[6], 0L);
        for (var drop = 0; drop < 100_000; drop++)
        {
            var slot = playback.Draw(random.NextSingle())!.rewardIndex;
            won[slot]++;
            // The jackpot also pays the prize of the slot before it.
            paid += Worth(slot) + (slot == TreasureShrineCfg.Jackpot ? Worth(slot - 1) : 0);
        }

        // Wins divided by 1000 are percent: a chance of 12 expects about 12,000 wins and allows
        // 11,500 to 12,500.
        Assert.All(shrine.GetChances().Zip(won), static odds => Assert.InRange(odds.Second / 1000.0, odds.First - 0.5, odds.First + 0.5));
        Assert.InRange(paid / (100_000.0 * shrine.coinCost), 0.5, 0.7);
        Assert.All(Enumerable.Range(0, 6), slot => Assert.Equal(20, falls.tracks.Count(track => track.resultIndex == slot)));

        int Worth(int slot) => rewards.GetRewards(shrine.GetRewardIdForIndex(slot)!).Sum(static reward => reward.rewardType == RewardType.COIN ? reward.amount : reward.amount * Ticket);
    }
}
