/// <summary>The great chest, for whoever had his four when the event ended.</summary>
public sealed class StarBashLeftPrizes(IStarRewardsConfig config, IStarRewardsSpecialEventConfig running) : ILeftPrizes
{
    public LeftPrize? Next
    {
        get
        {
            var stars = StarBonusStatsSyncData.Inst;
            var isOver = !config.IsSpecialEventActive() || running.GetEventId() != stars.bashEventData.EventId;
            return stars.bashEventData.CanCollectEventChest() && isOver && StarRewardsDBCfg.Inst?.EventReward is { } great
                ? new("star_bonus_bash_main_title", "rw_" + great.GiftBoxId, "star_rewards", stars.bashEventData.EventId, () => stars.ConsumeEventChestCount()) : null;
        }
    }
}
