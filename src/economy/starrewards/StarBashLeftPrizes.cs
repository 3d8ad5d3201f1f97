/// <summary>The great chest, for whoever had his four when the event ended.</summary>
public sealed class StarBashLeftPrizes(IStarRewardsConfig config, IStarRewardsSpecialEventConfig calendar) : ILeftPrizes
{
    public LeftPrize? Next
    {
        get
        {
            var (stars, bash) = (StarBonusStatsSyncData.Inst, StarBonusStatsSyncData.Inst.bashEventData);
            return stars.CanTrackStarRewards() && bash.CanCollectEventChest() && !IsRunning(bash.EventId) && StarRewardsDBCfg.Inst?.EventReward is { } great
                ? new("star_bonus_bash_main_title", "rw_" + great.GiftBoxId, "star_rewards", bash.EventId, () => stars.ConsumeEventChestCount()) : null;
        }
    }

    private bool IsRunning(string eventId) => config.IsSpecialEventActive() && calendar.GetEventId() == eventId;
}
