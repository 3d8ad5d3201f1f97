/// <summary>Who counts as one of the best of his club when a week of perks ends, and what that brings.</summary>
public class ClubMVPCfg : DataAsset
{
    public bool clubMVPFeatureEnabled;
    public bool clubMVPNormalEventEnabled;
    public bool clubMVPBonusChestEventEnabled;
    public bool clubMVPNormalClaimEnabled;
    public bool clubMVPBonusChestClaimEnabled;

    /// <summary>The last place that counts.</summary>
    public int clubMVPRankCutoff = 3;

    /// <summary>The first league in which the best get a chest of their own.</summary>
    public int clubMVPLeagueCutoff = 4;
    public int clubMVPMemberCountCutoff = 15;

    /// <summary>The fewest club points.</summary>
    public int clubMVPMinCP = 1;
    public string clubMVPAbTestName = "";
    public string clubMVPAbTestCohort = "";
    public ClubMVPRewardCfg[] clubMVPRewardCfgDB = [];

    public static ClubMVPCfg? Inst => LorvaneGlobals.Inst?.clubMVPCfg;

    public bool GivesTitle => clubMVPFeatureEnabled && clubMVPNormalClaimEnabled;

    public string? GetBonusGiftBoxIdByLeagueId(int leagueId) => Array.Find(clubMVPRewardCfgDB, reward => reward.leagueId == leagueId)?.giftBoxId;

    public bool IsEligibleForChestEvent(int leagueId) => leagueId >= clubMVPLeagueCutoff && ClubsCachedDataCenter.Inst.MyClub is { } club
        && club.memberCount >= clubMVPMemberCountCutoff
        && (clubMVPAbTestName == "" || clubMVPAbTestCohort == "" || club.IsInClubCohort(clubMVPAbTestName, clubMVPAbTestCohort));

    [Serializable]
    public class ClubMVPRewardCfg
    {
        public int leagueId;
        public string giftBoxId = "";
    }
}
