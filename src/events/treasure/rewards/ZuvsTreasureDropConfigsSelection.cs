/// <summary>
/// Answers, for one track, which drops may be drawn and what they should be worth together. Both
/// methods go through Find, which walks the calendar entries afresh on each call. The drops are
/// then filtered for the player by IsOfUse, while the total value ignores that filter.
/// </summary>
public interface IZuvsTreasureDropConfigsSelection
{
    List<IZuvsTreasureRewardDropConfig> GetDropConfigsForMinigame(int track, bool sendAnalytics);

    int GetTotalRewardValueForMinigame(int track);
}

/// <summary>What the calendar has buried in a world today: the first entry that runs, is whole and knows the world.</summary>
public sealed class ZuvsTreasureDropConfigsSelection(IZuvsTreasureRewardDB rewardDB, ITimeUtils timeUtils, IPlayfieldDataDB playfieldDataDB,
    IRewardCfgDB rewardsDB, ICustomLogger logger, IZuvsTreasureAnalytics analytics) : IZuvsTreasureDropConfigsSelection
{
    public List<IZuvsTreasureRewardDropConfig> GetDropConfigsForMinigame(int track, bool sendAnalytics)
    {
        if (Find(track) is not var (rewards, ofTrack))
            return [];
        // Sent before the filter, so the event goes out even if no drop is left afterwards.
        if (sendAnalytics)
            analytics.SendUpdatedRewardsUsedEvent(rewards.Id, ofTrack.Id);
        // One medallion or gem that the player can't use yet removes the whole drop, other items
        // included.
        return ofTrack.GetDropConfigs(rewardDB).FindAll(IsOfUse);
    }

    public int GetTotalRewardValueForMinigame(int track)
    {
        if (Find(track) is var (_, ofTrack))
            return ofTrack.TotalValueTarget;
        logger.ErrorLog($"ZuvsTreasureDropConfigsSelection.GetTotalRewardValueForMinigame could not find a valid reward for track: {track}");
        return 0;
    }

    /// <summary>Who doesn't know the shrine or a club yet digs up nothing for them.</summary>
    private bool IsOfUse(IZuvsTreasureRewardDropConfig drop) => rewardsDB.GetIRewards(drop.RewardId).TrueForAll(static item => item.GetRewardType() switch
    {
        RewardType.MEDALLION => LorvaneOnboardingConfig.Inst?.CanShowTreasureShrineOnFreeCoinsUI() == true,
        RewardType.GEM => Services.Of<IClubsCachedDataCenter>().IsInClub(),
        _ => true,
    });

    private (IZuvsTreasureCalendarRewardConfig Rewards, IZuvsTreasureTrackRewardConfig OfTrack)? Find(int track)
    {
        // The order of entries is their priority. IsValid logs, so an active but broken entry
        // complains on each search and is passed over for the next.
        foreach (var entry in rewardDB.CalendarEntryConfigs)
            if (entry.IsActive(timeUtils) && entry.IsValid(rewardDB, playfieldDataDB, rewardsDB, logger)
                && entry.GetCalendarRewardConfig(rewardDB) is { } rewards && rewards.GetTrackRewardConfigForTrack(rewardDB, track) is { } ofTrack)
                return (rewards, ofTrack);
        return null;
    }
}
