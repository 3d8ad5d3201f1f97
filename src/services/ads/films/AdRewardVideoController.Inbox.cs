using Place = AdVideo.GamePlacement;

/// <summary>The film in the inbox comes back after a while.</summary>
public sealed partial class AdRewardVideoController
{
    private const int MinutesWhenCapped = 60;

    /// <summary>The callback hears how many films were seen, and pays.</summary>
    public void ShowInboxRewardVideo(Action<int>? callback) => Play(new(Place.INBOX)
    {
        ObeysCap = false, CanLoop = true, RecoveryAmount = Config?.rewardVideoInboxRewardAmount ?? 1000, Seen = StartCoolDown,
    }, watched =>
    {
        if (watched > 0)
            Ads.AwardManager.Thank("watch_message", watched * (Config?.rewardVideoInboxRewardAmount ?? 1000), () => callback?.Invoke(watched));
        else
            callback?.Invoke(0);
    });

    public bool IsInboxRewardVideoCapped() => !AdVideo.Inst.IsUserUnderAdLimitFor(Place.INBOX);

    public bool IsInboxRewardVideoInWatchCoolDown() => GetInboxRewardVideoWatchCoolDownTimeLeft() != 0;

    /// <summary>In minutes. The last two are both called 2, and the last seconds don't count.</summary>
    public int GetInboxRewardVideoWatchCoolDownTimeLeft()
    {
        if (IsInboxRewardVideoCapped())
            return MinutesWhenCapped;
        var elapsed = Math.Max((CurrentTime.Now().ToLocalTime() - InboxSyncData.Inst.GetDailyVideoLastWatchedTime()).TotalSeconds, 0);
        var secondsLeft = Math.Max((Config?.rewardVideoInboxWatchCooldown ?? 0) - Math.Round(elapsed), 0);
        return secondsLeft is >= 60 and < 120 ? 2 : (int)(secondsLeft / 60);
    }

    /// <summary>The first film of a period begins it; the others don't move it.</summary>
    private void StartCoolDown()
    {
        if (!IsInboxRewardVideoInWatchCoolDown())
            InboxSyncData.Inst.MarkDailyVideoWatched();
    }
}
