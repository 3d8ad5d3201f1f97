/// <summary>Says whether the player has risen, fallen or stayed.</summary>
[CanUnloadPrefabInstance]
public class LeaderboardV2PromotionUIController : LeagueChangeScreen
{
    private const int BestLeague = 1;

    public static LeaderboardV2PromotionUIController? Inst => Sole<LeaderboardV2PromotionUIController>.Inst;

    public static bool IsShowing => Inst is { panel.ActiveInHierarchy: true };

    protected override string BackButtonContext => "Leaderboardv2PromotionUI";

    protected override float LookBack => 0.2f;

    public static void LoadAndCall(Action<LeaderboardV2PromotionUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<LeaderboardV2PromotionUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>False, and nothing shows, when one of the leagues is unknown.</summary>
    public bool Initialize(string? prevLeagueId, string newLeagueId)
    {
        var prevLeagueInfo = LeaderboardV2EventDB.Inst?.GetLeagueInfoById(prevLeagueId);
        var newLeagueInfo = LeaderboardV2EventDB.Inst?.GetLeagueInfoById(newLeagueId);
        if (prevLeagueInfo == null || newLeagueInfo == null)
            return false;
        var movement = prevLeagueInfo.leagueRank.CompareTo(newLeagueInfo.leagueRank);
        var (title, message) = movement switch
        {
            > 0 => ("leaderboardv2_promotion_title", "leaderboardv2_promotion_msg"),
            < 0 => ("leaderboardv2_demotion_title", "leaderboardv2_demotion_msg"),
            _ => ("leaderboardv2_stay_title", prevLeagueInfo.leagueRank == BestLeague ? "leaderboardv2_stay_leaguea_msg" : "leaderboardv2_stay_msg"),
        };
        newBadgeObj = LeaderboardV2LeagueBadgeData.Show(newLeagueId, badgeRoot, null);
        prevBadgeObj = LeaderboardV2LeagueBadgeData.Show(prevLeagueId, badgeRoot, leagueNameText);
        Show(title, message, movement, LeaderboardV2LeagueBadgeData.NameOf(newLeagueInfo));
        return true;
    }

    /// <summary>Ends the show below, too.</summary>
    public override void OnClickClose()
    {
        base.OnClickClose();
        LeaderboardV2EndShowUIController.Inst?.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<LeaderboardV2PromotionUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<LeaderboardV2PromotionUIController>.Leave(this);
    }
}
