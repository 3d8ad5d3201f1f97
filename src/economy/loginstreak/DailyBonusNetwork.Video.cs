/// <summary>When the inbox's video rests.</summary>
public partial class DailyBonusNetwork
{
    private readonly ICustomLogger adLogger = AdLogger.Inst(nameof(DailyBonusNetwork), HOKU.Topic.ADS);

    public bool IsInboxRewardVideoCapped => AdRewardVideoController.Inst.IsInboxRewardVideoCapped();

    public bool IsInboxRewardVideoInWatchCoolDown => IsInboxRewardVideoCapped || AdRewardVideoController.Inst.IsInboxRewardVideoInWatchCoolDown();

    /// <summary>Who waves the video away is left in peace, the longer the more often he did.</summary>
    public bool IsInboxRewardVideoInDismissedCooldown
    {
        get
        {
            var isOverThreshold = false;
            try
            {
                var (config, player) = (InboxCfg.Inst, InboxSyncData.Inst);
                isOverThreshold = player.dismissClicks.Data >= config.dailyAdDismissThreshold;
                // A day that hasn't come yet was noted by a wrong clock, and is as far away as any other.
                var days = Math.Abs((CurrentTime.Now().ToLocalTime().Date - player.GetDailyVideoLastDismissedTime().Date).Days);
                if (days < config.dailyAdDismissSingleCoolDownDays)
                    return true;
                if (days <= config.dailyAdDismissMaxCoolDownDays)
                    return isOverThreshold;
                player.ResetDismissClicks();
                return false;
            }
            catch (Exception exception)
            {
                adLogger.ErrorLog("Error reading inbox ad dismissed", exception);
                return isOverThreshold;
            }
        }
    }
}
