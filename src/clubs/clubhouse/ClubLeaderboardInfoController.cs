using System.Collections;
using System.Globalization;

/// <summary>What the places in the running event pay, and where the player's club stands among them.</summary>
[CanUnloadPrefabInstance]
public class ClubLeaderboardInfoController : UIBaseController
{
    public ScrollView? scrollRect;
    public Transform? content;
    public GameObject? clubRewardPrefab;
    public GameObject? loadingObj;
    public ClubEntryV2UI? myClubInfo;

    /// <summary>Who of the club is paid.</summary>
    public Label? subtitle;

    /// <summary>Where it was opened.</summary>
    [NotStored]
    public string source = "";

    public static ClubLeaderboardInfoController? Inst => Sole<ClubLeaderboardInfoController>.Inst;

    protected override string BackButtonContext => "ClubLeaderboardInfo";

    public static void LoadAndCall(Action<ClubLeaderboardInfoController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubLeaderboardInfoController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Wired to the close button.</summary>
    public void OnClickClose() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubLeaderboardInfoController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubLeaderboardInfoController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        foreach (var old in content!.Children.ToList())
            Destroy(old.GameObject);
        var best = ClubPerksCfgManager.Inst.CurrentEvent?.topMembers ?? 0;
        subtitle!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(best > 0 ? "label_leaderboard_info_a" : "label_leaderboard_info_b"), best);
        loadingObj!.SetActive(true);
        myClubInfo!.GameObject.SetActive(false);
        var clubs = ClubsOperationManager.Inst;
        clubs.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", (club, _) =>
        {
            if (club == null)
                ShowPrizes(null, null);
            else
                clubs.GetClubRank(club.clubId, null, (rank, _) => ShowPrizes(club, rank));
        });
    }

    /// <summary>Without a place the prizes are still worth seeing.</summary>
    private void ShowPrizes(ClubModel? club, ClubPerkRankModel? rank)
    {
        if (!this.Exists() || ClubPerksCfgManager.Inst.CurrentEvent is not { } season)
            return;
        loadingObj!.SetActive(false);
        var league = rank?.GetLeagueId() ?? PlayerData.GetPlayerData().clubLeaguesPlayerData?.lastKnownLeagueId ?? 0;
        var place = rank == null ? -1 : TopClubRewardTier.PlaceThatCounts(rank.rank, rank.bucketRank, season.clubRankRewardVersion);
        myClubInfo!.GameObject.SetActive(club != null);
        myClubInfo.SetClub(new ClubEntryV2Data(club, rank?.perk, place, "-", "top_club_info", ""));
        UIAnalyticHelper.SendLegacyUIEvent("club_perk_lb_rewards", "show", season.eventId, source, "", place, (int)(rank?.perk?.totalPoints ?? 0));

        var (count, mine) = (0, -1);
        foreach (var tier in season.TopClubRewardTiers ?? [])
        {
            if (tier?.IsOfLeague(league, season.clubRankRewardVersion) != true || ClubLeaderboardManager.GetTopClubReward(tier.rewardId) is not { } prize
                || RewardCfgDB.Inst.GetSingleReward(prize.rewardId) is not { } reward)
                continue;
            if (place >= tier.minRank && place <= tier.maxRank)
                mine = count;
            AddRow().Initialize(tier, reward, place, count++ == 0);
        }
        if (mine < 0)
            AddRow().InitializeOutOfRangeItem();
        UpdateMgr.Inst.StartSequence(GameObject, DoScroll(mine < 0 ? 0 : 1 - mine / (float)count));
    }

    private ClubRewardItemController AddRow() => Instantiate(clubRewardPrefab!, content!, false).GetComponent<ClubRewardItemController>()!;

    private IEnumerator DoScroll(float position)
    {
        yield return null;
        scrollRect!.VerticalNormalizedPosition = position;
    }
}
