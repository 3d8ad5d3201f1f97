using System.Globalization;

/// <summary>A club and its members. Another one can be joined; in one's own, leaders look after the members, and everybody can leave.</summary>
[CanUnloadPrefabInstance]
public partial class ClubInfoUIController : UIBaseController
{
    public Label? nameTextUI;
    public Label? mottoTextUI;
    public Label? clubTypeTextUI;
    public Label? memberCountTextUI;
    public Label? totalPointsTextUI;
    public Label? clubJoinTextUI;
    public Image? clubIconImg;
    public GameObject? joinBtn;
    public GameObject? leaveButtonGO;
    public GameObject? manageButtonGO;
    public GameObject? membersLoadingGO;
    public GameObject? memberListRootNode;
    public GameObject? memberEntryPrefab;
    public ClubMemberActions? memberActions;

    [NotStored]
    public ClubModel? m_Club;

    [NotStored]
    public ClubPerksModel? m_Perk;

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

    private bool IsMine => m_Club?.clubId == ClubsCachedDataCenter.Inst.MyClubId;

    public static void LoadAndCall(Action<ClubInfoUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubInfoUIController>.Use(action, callOnFailure, activityIndicator);

    /// <summary>Opens the player's own club.</summary>
    public static void ShowMine() => LoadAndCall(static info =>
    {
        if (!info.Exists() || ClubsCachedDataCenter.Inst.MyClub is not { } club)
            return;
        (info.m_Club, info.m_Perk, info.m_Rank, info.infoCfg) = (club, Clubs.GetCurrentPerkWithoutNetworkCall(), -1, new ShowCfg { source = "clubs_main_ui" });
        info.Show();
    }, false, true);

    /// <summary>Wired to the close button.</summary>
    public void OnCloseButtonClicked() => Hide();

    /// <summary>Takes a club that has changed, and its members if they have.</summary>
    public void UpdateClub(ClubModel club, ClubMemberModel[]? members = null)
    {
        m_Club = club;
        ShowClub();
        if (members == null)
            LoadMembers(true);
        else
            ShowMembers(members);
    }

    internal void OnMemberClicked(ClubMemberModel member)
    {
        if (IsMine && ClubMemberActions.AreThereAny(m_Club!, member, UserId))
            memberActions!.Show(this, m_Club!, member);
        else
            PlayerProfileSpawner.SpawnProfile(PlayerProfileShowCfg.Of(member.facebookId, member.userId, PlayerProfileSource.ClubInfo));
    }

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
        memberActions!.Hide();
        ShowMembers([]);
        if (m_Club == null)
            return;
        ShowClub();
        LoadMembers(false);
        Report("show");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        infoCfg.waitHideCallback?.Invoke();
    }

    private static string Translate(string key) => Text.Inst.TranslateIfContains(key);

    private void Report(string what) => UIAnalyticHelper.SendLegacyUIEvent("club_info", what, infoCfg.source, m_Club?.clubId, "", m_Rank, m_Club?.memberCount ?? 0);

    private void ShowClub()
    {
        var club = m_Club!;
        var isByInvitation = club.membership == ClubModel.Membership_Invite;
        nameTextUI!.Text = club.name;
        mottoTextUI!.Text = club.motto;
        clubIconImg!.Sprite = ClubIconData.Inst.OrNull()?.FindSprite(club.iconId);
        clubTypeTextUI!.Text = Translate(isByInvitation ? ClubsText.MEMBERSHIP_INVITE : ClubsText.MEMBERSHIP_PUBLIC);
        clubJoinTextUI!.Text = Translate(isByInvitation ? ClubsText.BTN_REQUEST_CLUB : ClubsText.BTN_JOIN);
        joinBtn!.SetActive(!IsMine && infoCfg.isShowJoinBtn);
        leaveButtonGO!.SetActive(IsMine);
        manageButtonGO!.SetActive(IsMine && (club.IsOwner(UserId) || club.IsCoordinator(UserId)));
        totalPointsTextUI!.Text = (m_Perk?.totalPoints ?? 0).ToString("N0", CultureInfo.InvariantCulture);
    }

    private void LoadMembers(bool afresh)
    {
        membersLoadingGO!.SetActive(true);
        var asked = m_Club;
        Clubs.GetMemberList(asked!.clubId, (members, error) =>
        {
            if (!this.Exists() || asked != m_Club)
                return;
            membersLoadingGO.SetActive(false);
            ShowMembers(members ?? []);
            if (error != null)
                Dialogs.Alert(ClubsText.GENERAL_CLUB_ERROR_TITLE, ClubsText.UNKNOWN_ERROR_MSG);
        }, forceFetch: afresh);
    }

    private void ShowMembers(ClubMemberModel[] members)
    {
        var place = memberListRootNode!.Transform;
        foreach (var old in place.Children.ToArray())
            Destroy(old.GameObject);
        LoadMarks([.. members.Order().Select((member, index) =>
        {
            var row = Instantiate(memberEntryPrefab!, place, false).GetComponent<ClubMemberEntryV2UI>()!;
            row.SetClubMember(this, member, m_Club!, index + 1);
            row.SetClubMvpBackground(IsMvp(index, members.Length));
            return row;
        })]);
        memberCountTextUI!.Text = $"{(members.Length > 0 ? members.Length : m_Club?.memberCount ?? 0)} / {ClubModel.MAX_NUM_CLUB_MEMBER}";
    }

    public class ShowCfg
    {
        public bool isShowJoinBtn = true;
        public string source = "";
        public string sub_source = "";
        public Action? waitHideCallback;

        /// <summary>Instead of the way to the new club's home.</summary>
        public Action? clubJoinedAndNowHiddingCallback;
    }
}
