/*
 * Checks the coin chest, whose content follows from the time since lastCollectTime, on a clock
 * that the tests move by hand. The constructor puts a bare LorvaneGlobals with a default timer
 * configuration on top of a fresh DataHost, and Dispose takes both away.
 */
using Tests.Data;
using static FreeCoinV2Manager.ChestStates;

namespace Tests.Home;

public sealed class FreeCoinsTests : IDisposable
{
    private readonly DataHost data = new();

    public FreeCoinsTests()
    {
        var owner = new GameObject();
        // The object is switched off before the component is added, so that its Awake doesn't run.
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.freeCoinTimerCfg = new FreeCoinTimerCfg();
    }

    /// <summary>
    /// The first 20 minutes bring 50 coins each, later ones 25: 100 minutes make 1000 + 80 * 25 =
    /// 3000, and 180 reach the full 5000. One second past 20 adds no whole coin but already opens
    /// the chest.
    /// </summary>
    public static TheoryData<int, long, FreeCoinV2Manager.ChestStates> Chests => new()
    {
        { 0, 0, EMPTY },
        { 10 * 60, 500, HALF },
        { 20 * 60, 1000, HALF },
        { 20 * 60 + 1, 1000, OPEN },
        { 100 * 60, 3000, OPEN },
        { 180 * 60, 5000, OPEN_FULL },
        { 100 * 3600, 5000, OPEN_FULL },
        // The clock of the device was ahead.
        { -60, 0, EMPTY },
    };

    [Theory]
    [MemberData(nameof(Chests))]
    public void The_chest_fills_fast_then_slowly_until_it_is_full(int seconds, long coins, FreeCoinV2Manager.ChestStates state)
    {
        FreeCoinTimerSyncData.Inst.lastCollectTime.Data = data.Clock.Now.AddSeconds(-seconds).Ticks;

        Assert.Equal((coins, state), (FreeCoinV2Manager.GetCoins(), FreeCoinV2Manager.GetChestState()));
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_costs_one_filling()
    {
        data.Clock.Now = data.Clock.Now.AddYears(1);
        Empty();
        data.Clock.Now = data.Clock.Now.AddYears(-1);
        Assert.Equal(EMPTY, FreeCoinV2Manager.GetChestState());
        // The stored time is still almost a year ahead, yet an hour is enough to open the chest.
        data.Clock.Now = data.Clock.Now.AddHours(1);
        Assert.Equal(OPEN, FreeCoinV2Manager.GetChestState());
    }

    [Fact]
    public void An_emptied_chest_pays_once_and_stays_empty_after_a_restart()
    {
        var before = PlayerData.GetPlayerData().GetCoins();
        Empty();
        // No time has passed since the first emptying, so this one adds nothing to the 5000.
        Empty();
        data.Settle();
        data.KillAndRestart();

        Assert.Equal((5000, data.Clock.Now.Ticks),
            (PlayerData.GetPlayerData().GetCoins() - before, FreeCoinTimerSyncData.Inst.lastCollectTime.Data));
    }

    private static void Empty() => FreeCoinV2Manager.PayUnanswered(FreeCoinV2Manager.BeginTaking());

    public void Dispose()
    {
        LorvaneGlobals.Inst = null;
        data.Dispose();
    }
}
