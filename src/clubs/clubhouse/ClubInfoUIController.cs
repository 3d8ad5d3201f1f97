/// <summary>A club and its members, as everybody sees it. One that isn't the player's own can be joined.</summary>
[CanUnloadPrefabInstance]
public partial class ClubInfoUIController : UIBaseController
{
    public ClubHeadView? head;
    public ClubMemberList? members;
    public Label? clubJoinTextUI;
    public Image? joinBtnImg;
    public GameObject? joinBtn;

    /// <summary>For who has no club yet, and for who would leave one.</summary>
    public Sprite? greenSprite;

    public Sprite? OrangeSprite;

    [NotStored]
    public ClubModel? m_Club;

    [NotStored]
    public ClubPerksModel? m_Perk;

    /// <summary>-1 if it isn't known.</summary>
    [NotStored]
    public int m_Rank = -1;

    [NotStored]
    public ShowCfg infoCfg = new();

    private bool isBusy;

    public static ClubInfoUIController? Inst => Sole<ClubInfoUIController>.Inst;

    public bool IsShowing => panel.Exists() && panel.ActiveInHierarchy;

    protected override string BackButtonContext => "ClubInfo";

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public static void LoadAndCall(Action<ClubInfoUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubInfoUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Wired to the close button.</summary>
    public void OnCloseButtonClicked() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubInfoUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubInfoUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        isBusy = false;
        m_Club ??= ClubsCachedDataCenter.Inst.MyClub;
        if (m_Club is not { } club)
            return;
        head!.Show(club, m_Perk, m_Rank, found =>
        {
            (m_Perk, m_Rank) = (found.perk, found.rank);
            members!.UpdatePerkInfo(m_Perk);
        });
        members!.Load(club, m_Perk);
        clubJoinTextUI!.Text = Translate(club.membership == ClubModel.Membership_Invite ? ClubsText.BTN_REQUEST_CLUB : ClubsText.BTN_JOIN);
        joinBtnImg!.Sprite = ClubsCachedDataCenter.Inst.MyClubId is { Length: > 0 } ? OrangeSprite : greenSprite;
        ShowJoinButton(club);
        Report("show");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        infoCfg.waitHideCallback?.Invoke();
    }

    private static string Translate(string key) => Text.Inst.TranslateIfContains(key);

    private void Report(string what) => UIAnalyticHelper.SendLegacyUIEvent("club_info", what, infoCfg.source, m_Club?.clubId, "", m_Rank, m_Club?.memberCount ?? 0);

    public class ShowCfg
    {
        public bool isShowJoinBtn = true;
        public string source = "";
        public string sub_source = "";
        public Action? waitHideCallback;

        /// <summary>Makes room for the new club's home.</summary>
        public Action? clubJoinedAndNowHiddingCallback;
    }
}
