using System.Collections;

/// <summary>Says whether the player has risen, fallen or stayed, and puts the new league's island in the place of the old one.</summary>
[CanUnloadPrefabInstance]
public class LeaderboardV2PromotionUIController : UIBaseController
{
    private const int BestLeague = 1;

    public Transform? badgeRoot;
    public GameObject? burstGrp;
    public GameObject? fxGrp;
    public Label? titleText;
    public Label? msgText;
    public Label? leagueNameText;
    public BetterButton? closeBtn;
    public string badgeAnimSFX = "";
    public string promotionSFX = "";
    public string demotionSFX = "";

    private GameObject? prevBadgeObj;
    private GameObject? newBadgeObj;
    private LeaderboardV2LeagueInfo? newLeagueInfo;
    private LeagueStatus leagueStatus;

    public enum LeagueStatus
    {
        NONE = 0,
        PROMOTE = 1,
        DEMOTE = 2,
        STAY = 3,
    }

    public static LeaderboardV2PromotionUIController? Inst => Sole<LeaderboardV2PromotionUIController>.Inst;

    public static bool IsShowing => Inst is { panel.ActiveInHierarchy: true };

    protected override string BackButtonContext => "Leaderboardv2PromotionUI";

    protected override bool UseBackButtonContextButNotDefaultFlow => true;

    public static void LoadAndCall(Action<LeaderboardV2PromotionUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<LeaderboardV2PromotionUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>False, and nothing shows, when one of the leagues is unknown.</summary>
    public bool Initialize(string? prevLeagueId, string newLeagueId)
    {
        var prevLeagueInfo = LeaderboardV2EventDB.Inst?.GetLeagueInfoById(prevLeagueId);
        newLeagueInfo = LeaderboardV2EventDB.Inst?.GetLeagueInfoById(newLeagueId);
        if (prevLeagueInfo == null || newLeagueInfo == null)
            return false;
        leagueStatus = newLeagueInfo.leagueRank.CompareTo(prevLeagueInfo.leagueRank) switch { < 0 => LeagueStatus.PROMOTE, 0 => LeagueStatus.STAY, _ => LeagueStatus.DEMOTE };
        var (title, message) = leagueStatus switch
        {
            LeagueStatus.PROMOTE => ("leaderboardv2_promotion_title", "leaderboardv2_promotion_msg"),
            LeagueStatus.DEMOTE => ("leaderboardv2_demotion_title", "leaderboardv2_demotion_msg"),
            _ => ("leaderboardv2_stay_title", prevLeagueInfo.leagueRank == BestLeague ? "leaderboardv2_stay_leaguea_msg" : "leaderboardv2_stay_msg"),
        };
        (titleText!.Text, msgText!.Text) = (Text.Inst.TranslateIfContains(title), Text.Inst.TranslateIfContains(message));
        newBadgeObj = LeaderboardV2LeagueBadgeData.Show(newLeagueId, badgeRoot, null);
        prevBadgeObj = LeaderboardV2LeagueBadgeData.Show(prevLeagueId, badgeRoot, leagueNameText);
        newBadgeObj.OrNull()?.SetActive(false);
        burstGrp!.SetActive(leagueStatus == LeagueStatus.PROMOTE);
        Show();
        return true;
    }

    /// <summary>Wired to the button; ends the show below, too.</summary>
    public void OnClickClose()
    {
        closeBtn!.Interactable = false;
        WaitHide();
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

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        Jukebox.InstNoCreate?.PlaySFX(badgeAnimSFX);
        UpdateMgr.Inst.StartSequence(GameObject, ChangeBadges());
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        PauseBackButton();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        RemoveEventForBackButton();
    }

    private IEnumerator ChangeBadges()
    {
        yield return 0.2f;
        fxGrp!.SetActive(leagueStatus == LeagueStatus.PROMOTE);
        burstGrp!.SetActive(leagueStatus != LeagueStatus.DEMOTE);
        if (leagueStatus != LeagueStatus.STAY)
        {
            prevBadgeObj.OrNull()?.GetComponent<Animator>()?.Play("hide");
            Jukebox.InstNoCreate?.PlaySFX(leagueStatus == LeagueStatus.DEMOTE ? demotionSFX : promotionSFX);
        }
        yield return 0.2f;
        PanelAnimator!.Play("Promote");
        if (leagueStatus != LeagueStatus.STAY)
        {
            newBadgeObj.OrNull()?.SetActive(true);
            newBadgeObj.OrNull()?.GetComponent<Animator>()?.Play("show");
        }
        yield return 0.5f;
        leagueNameText!.Text = LeaderboardV2LeagueBadgeData.NameOf(newLeagueInfo!);
        closeBtn!.GameObject.SetActive(true);
        AddEventForBackButton(OnClickClose);
        ResumeBackButton();
    }
}
