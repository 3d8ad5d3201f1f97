using Tests.Data;

namespace Tests.Rewards;

/// <summary>The coins of the day, asked for and claimed in the whole program.</summary>
public sealed class DailyBonusNetworkTests : IDisposable
{
    private readonly SessionHost program = new();
    private readonly int mostVideos;

    public DailyBonusNetworkTests()
    {
        program.StepUntil(static () => IslandController.Inst.Exists() && SessionHost.IsSettled, "the player is at the server");
        mostVideos = LorvaneGlobals.Inst!.adsCfg!.inboxRVAdLimit;
    }

    private static DailyBonusNetwork Daily => DailyBonusNetwork.Inst;

    public void Dispose()
    {
        // The next test reads the same configuration.
        (LoginStreakCfgDB.Inst!.dailyBonusConsolidationOn, LorvaneGlobals.Inst!.adsCfg!.inboxRVAdLimit) = (true, mostVideos);
        program.Dispose();
    }

    [Fact]
    public void Coins_of_a_day_are_claimed_once()
    {
        LoginStreakCfgDB.Inst!.dailyBonusConsolidationOn = false;
        LorvaneGlobals.Inst!.adsCfg!.inboxRVAdLimit = 0;
        Assert.Equal((true, true, Daily.rewardMsg), Ask());
        Assert.Null(Claim());
        Assert.Equal((false, false, null), Ask());
        Assert.Equal(ZOZNetworkError.NOT_QUALIFIED, Claim()?.code);
    }

    private (bool, bool, string?) Ask()
    {
        (bool, bool, string?)? answer = null;
        Daily.CheckDailyBonus(true, (dialog, notification, message) => answer = (dialog, notification, message));
        program.StepUntil(() => answer != null, "the server has answered");
        return answer!.Value;
    }

    private ZOZNetworkError? Claim()
    {
        var (isDone, refusal) = (false, (ZOZNetworkError?)null);
        Daily.ClaimDailyCoins(error => (isDone, refusal) = (true, error));
        program.StepUntil(() => isDone, "the server has answered");
        return refusal;
    }
}
