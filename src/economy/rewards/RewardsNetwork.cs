/// <summary>Asks the backend for time-locked rewards.</summary>
public sealed class RewardsNetwork
{
    public static RewardsNetwork Inst { get; } = new();

    /// <summary>
    /// Resolved on each use, so this long-lived instance holds on to no service.
    /// </summary>
    private static IIntegratedNetwork Network => Locator.Inst.GetRequiredService<IIntegratedNetwork>();

    private static string? UserId => PlayerData.GetPlayerData().userId;

    /// <summary>
    /// Delays and dates go out as configured; nothing is computed from them here. On an answer
    /// without a body the handler gets null, with the error as it came.
    /// </summary>
    public void AddRewardTimelock(RewardTimelockCfg cfg, int limit, Action<RewardTimelockModel[]?, ZOZNetworkError?>? handler)
    {
        // The offset at this moment, with any daylight saving. Hours and Minutes carry the same
        // sign: +5:30 is sent as 5 and 30, -3:30 as -3 and -30.
        var offset = TimeUtils.CurrentTimeZone.GetUtcOffset(CurrentTime.Now());
        Network.Ask(Network.Api<lorvane.rewards.timelock.add>().Post(UserId, cfg.guid, cfg.id, cfg.childId, cfg.whenToUnlock, cfg.unlockDateTime,
                cfg.unlockDelayDays, cfg.unlockDelayHours, cfg.unlockDelayMinutes, cfg.whenToExpire, cfg.expirationDateTime,
                cfg.expirationDelayDays, cfg.expirationDelayHours, cfg.expirationDelayMinutes, limit, offset.Hours, offset.Minutes),
            (answer, error) => handler?.Invoke(answer?.rewardTimelockModels, error));
    }

    public void GetUnresolvedRewardTimelocks(int limit, Action<RewardTimelockModel[]?, ZOZNetworkError?>? handler) =>
        Network.Ask(Network.Api<lorvane.rewards.timelock.get_unresolved>().Post(UserId, limit),
            (answer, error) => handler?.Invoke(answer?.rewardTimelockModels, error));

    /// <param name="requestId">The reward is this number's alone, as the game pays it.</param>
    public void ResolveRewardTimelock(string timelockGuid, string requestId, Action<RewardTimelockModel?, ZOZNetworkError?>? handler) =>
        Network.Ask(Network.Api<lorvane.rewards.timelock.resolve>().Post(UserId, timelockGuid, requestId), handler);
}
