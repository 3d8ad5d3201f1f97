/// <summary>How the player's club did in the last event of perks.</summary>
public class MyClubLBRewardInfo
{
    public bool isTopClub;
    public bool isTopMember;
    public bool isContributor;
    public string clubId = "";
    public string eventId = "";
    public int clubRank;
    /// <summary>
    /// Counted from 1 in the order of ClubMemberCompare, or -1 if the player isn't among the
    /// members.
    /// </summary>
    public int myRank;
    public int leagueId;
    public int bucketRank;
    public int clubRankRewardVersion;
}

/// <summary>What a club's place pays to its members.</summary>
public static class ClubLeaderboardManager
{
    private const string Source = "club_league";

    /// <summary>
    /// Needs both an event with at least one reward tier and the switch for top clubs; a missing
    /// event or configuration gives false.
    /// </summary>
    public static bool IsClubLeaderboardAvailable =>
        ClubPerksCfgManager.Inst.CurrentEvent is { TopClubRewardTiers.Length: > 0 } && ClubsCfg.Inst is { TOP_CLUBS_ON: true };

    /// <summary>Null when there is nothing to tell.</summary>
    public static void CheckClubLeaderboard(Action<MyClubLBRewardInfo?>? handle) =>
        ClubsOperationManager.Inst.CheckPreEventRankReward((found, error) => handle?.Invoke(error == null && found?.rank != null ? Describe(found) : null), true);

    /// <summary>
    /// The first tier that fits wins, so the order of the tiers matters if they overlap. Null if
    /// the event is unknown, has no tiers or none fits.
    /// </summary>
    public static string? GetTopClubRewardId(string? eventId, int clubRank, int leagueId, int bucketRank, int clubRankRewardVersion) =>
        ClubPerksEventsCfg.Inst.GetEvent(eventId)?.TopClubRewardTiers?.FirstOrDefault(tier => tier?.IsInTier(clubRank, leagueId, bucketRank, clubRankRewardVersion) == true)?.rewardId;

    public static TopClubRewardCfg? GetTopClubReward(string? topClubRewardId) => TopClubRewardCfgDB.Inst?.GetTopClubRewardCfgById(topClubRewardId);

    /// <summary>The server pays. Without an error it has.</summary>
    public static void ClaimClubLeaderboardV2(MyClubLBRewardInfo place, Action<ClubsOperationError?> handle)
    {
        // Each way out of this method calls handle with an error or hands it on to the server's
        // answer, so the caller can wait for it.
        if (ClubPerksEventsCfg.Inst.GetEvent(place.eventId) is not { } season)
        {
            handle(new ClubsOperationError(new ZOZNetworkError(ZOZNetworkError.NOT_FOUND, "")));
            return;
        }
        // The reward is found in steps: the place gives a tier's id, the id gives its
        // configuration, and that names the single reward to be paid. A gap at any step ends in
        // the error below.
        var won = GetTopClubReward(GetTopClubRewardId(place.eventId, place.clubRank, place.leagueId, place.bucketRank, place.clubRankRewardVersion));
        if (won == null || RewardCfgDB.Inst.GetSingleReward(won.rewardId) is not { } reward)
        {
            handle(new ClubsOperationError("error", "Cannot find rewards"));
            return;
        }
        // The server is given the event's group id, not the event id, along with the reward's type
        // and amount as found here.
        ClubsOperationManager.Inst.ClaimPreviousEventRankRewardFromServer(place.clubId, season.eventGroupId, reward.GetRewardType().ToString(), reward.GetAmount(), (_, error) =>
        {
            // Reported only once the server has confirmed, so a refused claim leaves no trace in
            // the analytics.
            if (error == null)
                SendAnalytics(reward, place.eventId);
            handle(error);
        });
    }

    private static void SendAnalytics(IRewardItem reward, string eventId)
    {
        // Gems and coins are reported in different ways; other kinds of reward send nothing.
        if (reward.GetRewardType() == RewardType.GEM)
            InventoryAnalyticHelper.SendEventForInventoryChange("gem", reward.GetAmount(), Source, "", StoreInventory.Inst.gemCount.Data, eventId, null, null, null, null);
        else if (reward.GetRewardType() == RewardType.COIN)
            TokenAdjustAnalyticHelper.SendEventForTokenAdjustment(new ClubRankRewardTokenAdjustment(reward.GetAmount(), Source, eventId));
    }

    private static MyClubLBRewardInfo? Describe(ClubPerkLeaderboardRankModel found)
    {
        // CheckClubLeaderboard has already made sure that rank isn't null. A missing perk gives an
        // empty event id.
        var (rank, eventId) = (found.rank!, found.rank!.perk?.eventId ?? "");
        if (ClubPerksEventsCfg.Inst.GetEvent(eventId) is not { } season)
        {
            HOKU.Error("No event for id when checking gem rank reward...", HOKU.Topic.CLUBS, "eventId = " + eventId);
            return null;
        }
        // Sorts the array of the answer itself. The player's index means a rank only after this.
        Array.Sort(found.members, ClubMemberModel.ClubMemberCompare);
        var place = Array.FindIndex(found.members, static member => member.userId == PlayerData.GetPlayerData().userId);
        // Index 2 is rank 3. Not found stays -1, as adding one would turn it into 0.
        var myRank = place < 0 ? -1 : place + 1;
        // With a TopClubCount of 10, ranks 1 to 10 make a top club, while 0 and 11 don't. If
        // topMembers is 0, the member's rank doesn't matter.
        return new MyClubLBRewardInfo
        {
            isTopClub = rank.rank >= 1 && rank.rank <= season.TopClubCount, isTopMember = season.topMembers == 0 || myRank <= season.topMembers, isContributor = true,
            clubId = rank.club?.clubId ?? "", eventId = eventId, clubRank = rank.rank, myRank = myRank, leagueId = rank.GetLeagueId(), bucketRank = rank.bucketRank,
            clubRankRewardVersion = season.clubRankRewardVersion,
        };
    }
}
