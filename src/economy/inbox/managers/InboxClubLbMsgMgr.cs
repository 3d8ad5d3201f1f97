/*
 * Asks for the club's latest leaderboard result, files it in ClubLeaderboardSyncData as a reward
 * or a failure, and rebuilds both lists from there. As the lists come from the stored records and
 * not from the answer, earlier records show up too, and an answer without an event still
 * publishes. Both events are raised after both lists are replaced.
 */
using System.Globalization;

/// <summary>How the player's club did in the last event of perks. The records stay in a document until they are claimed or too old.</summary>
public class InboxClubLbMsgMgr
{
    /// <summary>
    /// Stands for a field that the record lacks, as opposed to 0 for one that can't be read.
    /// </summary>
    private const int None = -1;

    public event Action<InboxTopClubRewardModel[]>? OnClubLbRewardUpdated;

    public event Action<InboxClubLbFailModel[]>? OnClubLbFailedUpdated;

    public HashSet<InboxTopClubRewardModel> CachedClubLbRewardData { get; private set; } = [];

    public InboxClubLbFailModel[] CachedClubLbFailedData { get; private set; } = [];

    private static bool AreLeaguesOn => ClubLeaguesFeatureConfig.AreLeaguesOn;

    public void CheckClubLbMsg()
    {
        // With the switch off or no config nothing is asked or published, and the lists stay as
        // they were.
        if (ClubsCfg.Inst is { TOP_CLUBS_ON: true })
            ClubLeaderboardManager.CheckClubLeaderboard(result =>
            {
                if (!string.IsNullOrEmpty(result?.eventId))
                    Record(result);
                Publish();
            });
    }

    public void RemoveClubLbReward(InboxTopClubRewardModel model)
    {
        // The model has no equality of its own, so only the very instance from the current set is
        // removed. The stored record is not touched here; while it remains, the next Publish lists
        // it again.
        CachedClubLbRewardData.Remove(model);
        OnClubLbRewardUpdated?.Invoke([.. CachedClubLbRewardData]);
    }

    private static void Record(MyClubLBRewardInfo result)
    {
        // And binds tighter than or: either club and member are both at the top, or leagues are on
        // and the version is 0. In the second case a club that isn't at the top still gets a
        // reward record.
        if (result is { isTopClub: true, isTopMember: true } || AreLeaguesOn && result.clubRankRewardVersion == 0)
            ClubLeaderboardSyncData.Inst.MarkClubLBReward(result.eventId, result.clubId, result.clubRank, result.myRank, result.leagueId, result.bucketRank,
                result.clubRankRewardVersion);
        else
            ClubLeaderboardSyncData.Inst.MarkClubLBFail(result.eventId, result.clubId);
    }

    private void Publish()
    {
        // ProcessRewardInfo returns null for records it can't use, and OfType drops those.
        CachedClubLbRewardData = [.. ClubLeaderboardSyncData.Inst.AllRewardableData.Select(ProcessRewardInfo).OfType<InboxTopClubRewardModel>()];
        CachedClubLbFailedData = [.. ClubLeaderboardSyncData.Inst.AllFailedData.Select(ProcessFailInfo)];
        OnClubLbRewardUpdated?.Invoke([.. CachedClubLbRewardData]);
        OnClubLbFailedUpdated?.Invoke(CachedClubLbFailedData);
    }

    private static InboxTopClubRewardModel? ProcessRewardInfo(Dictionary<string, object?> record)
    {
        // Such a record is only left out of the list, not deleted.
        if (record.GetValueOrDefault("eventId") is not string eventId || ClubPerksEventsCfg.Inst.GetEvent(eventId) == null
            || !record.ContainsKey("clubRank") || !record.ContainsKey("myRank"))
            return null;
        var reward = new InboxTopClubRewardModel
        {
            isTopClub = true, isTopMember = true, clubId = record.GetValueOrDefault("clubId") as string, eventId = eventId, clubRank = Number("clubRank"),
            myRank = Number("myRank"), leagueId = Number("leagueId"), bucketRank = Number("bucketRank"), clubRankRewardVersion = Number("clubRankRewardVersion"),
        };
        // With leagues on only bucketRank matters: 3 passes even if clubRank is -1. Without them
        // both clubRank and myRank have to be present.
        var isRanked = AreLeaguesOn ? reward.bucketRank != None : reward.clubRank != None && reward.myRank != None;
        return isRanked ? reward : null;

        // A missing key gives -1, the number 7 or the text "7" gives 7, and null or "abc" gives 0.
        // That 0 differs from None, so it passes the check above.
        int Number(string key) => !record.TryGetValue(key, out var value) ? None
            : int.TryParse(Convert.ToString(value, CultureInfo.InvariantCulture), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    private static InboxClubLbFailModel ProcessFailInfo(Dictionary<string, object?> record)
    {
        var eventId = record.GetValueOrDefault("eventId") as string;
        // The failure is listed even if the config doesn't know the event; only its title is null
        // then.
        return new InboxClubLbFailModel { eventId = eventId, bannerTitle = eventId == null ? null : ClubPerksEventsCfg.Inst.GetEvent(eventId)?.bannerTitle };
    }
}
