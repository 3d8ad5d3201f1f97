/// <summary>The great chest, for whoever had his four when the event ended.</summary>
public sealed class StarBashLeftPrizes(IStarRewardsConfig config) : ILeftPrizes
{
    public LeftPrize? Next
    {
        get
        {
            var stars = StarBonusStatsSyncData.Inst;
            return stars.bashEventData.CanCollectEventChest() && !config.IsSpecialEventActive() && StarRewardsDBCfg.Inst?.EventReward is { } great
                ? new("star_bonus_bash_main_title", "rw_" + great.GiftBoxId, "star_rewards", stars.bashEventData.EventId, () => stars.ConsumeEventChestCount()) : null;
        }
    }
}
