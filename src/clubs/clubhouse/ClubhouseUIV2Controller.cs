/// <summary>
/// The player's club and all others: who is in it, how the clubs stand in the running event, which others there are, and for who leads it, what the
/// club has to decide.
/// </summary>
[CanUnloadPrefabInstance]
public partial class ClubhouseUIV2Controller : UIBaseController
{
    private const string MainUi = "clubs_main_ui";
    private const float MyClubGap = 8;

    public ToggleGroup? tabs;

    /// <summary>In the order of <see cref="Section"/>, as the pages below.</summary>
    public Toggle[] tabButtons = [];

    public GameObject[] pages = [];
    public GameObject? clubBanner;
    public ClubhouseTopClubScrollDelegate? topClubDelegate;
    public ClubhouseAroundMeScrollDelegate? aroundMeDelegate;

    /// <summary>Below the best clubs, wherever the player's own may stand.</summary>
    public ClubEntryV2UI? MyClubEntry;

    public ClubInboxScrollDelegate? clubInboxDelegate;

    private IClubEntryController? entry;
    private Section first;
    private Section? shown;

    private enum Section
    {
        MyClub,
        TopClubs,
        AroundMe,
        Browse,
        Inbox,
    }

    public static ClubhouseUIV2Controller? Inst => Sole<ClubhouseUIV2Controller>.Inst;

    public bool IsShowing => panel.Exists() && panel.ActiveInHierarchy;

    protected override string BackButtonContext => "ClubHouse";

    private static ClubsOperationManager Clubs => ClubsOperationManager.Inst;

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private static string? MyClubId => ClubsCachedDataCenter.Inst.MyClubId;

    /// <summary>Opens the player's own club.</summary>
    public static void ShowMyClub() => Open(null, Section.MyClub);

    /// <param name="from">Leads on when the player has joined a club.</param>
    public static void FindClubs(IClubEntryController? from) => Open(from, Section.Browse);

    /// <summary>Opens the places of all clubs.</summary>
    public static void ShowTopClubs() => Open(null, Section.TopClubs);

    /// <summary>Opens the letters to the club, for who leads it.</summary>
    public static void ShowInbox() => Open(null, Section.Inbox);

    /// <summary>Wired to the close button.</summary>
    public void OnCloseButtonClicked() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<ClubhouseUIV2Controller>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        Clubs.onSuccessfullyJoinedClub += OnJoined;
        Clubs.onSuccessfullyLeftClub += OnLeftClub;
        Clubs.onSuccessfullyUpdatedPlayerClub += OnSuccessfullyUpdatedClub;
        members!.clubChanged = OnSuccessfullyUpdatedClub;
        members.questMarksShown = ExplainQuestMarks;
        searchInputUI!.Submitted += _ => Search();
        srhScrollRect!.ValueChanged += OnBrowseScrolled;
        for (var i = 0; i < tabButtons.Length; i++)
        {
            var section = (Section)i;
            tabButtons[i].Group = tabs;
            tabButtons[i].ValueChanged += isOn =>
            {
                if (isOn)
                    SwitchTo(section);
            };
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!Sole<ClubhouseUIV2Controller>.Leave(this))
            return;
        Clubs.onSuccessfullyJoinedClub -= OnJoined;
        Clubs.onSuccessfullyLeftClub -= OnLeftClub;
        Clubs.onSuccessfullyUpdatedPlayerClub -= OnSuccessfullyUpdatedClub;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        searchInputUI!.SetTextWithoutNotice("");
        foreach (var section in new[] { Section.MyClub, Section.AroundMe })
            TabOf(section).SetActive(MyClubId is { Length: > 0 });
        ShowLeadersParts(ClubsCachedDataCenter.Inst.MyClub);
        shown = null;
        tabButtons[(int)first].IsOn = true;
        SwitchTo(first);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        UIAnalyticHelper.SendLegacyUIEvent(MainUi, "close", "", "", MyClubId);
    }

    private static void Open(IClubEntryController? from, Section section) => Sole<ClubhouseUIV2Controller>.Use(house =>
    {
        if (!house.Exists())
            return;
        (house.entry, house.first) = (from, section);
        house.Show();
    });

    private GameObject TabOf(Section section) => tabButtons[(int)section].GameObject;

    private void SwitchTo(Section section)
    {
        if (shown == section)
            return;
        shown = section;
        for (var i = 0; i < pages.Length; i++)
            pages[i].SetActive(i == (int)section);
        clubBanner!.SetActive(section is Section.TopClubs or Section.AroundMe);
        switch (section)
        {
            case Section.MyClub:
                SwitchToMyClub();
                break;
            case Section.TopClubs:
                UIAnalyticHelper.SendLegacyUIEvent(MainUi, "all_clubs", "top_50");
                ShowMyClubEntry();
                topClubDelegate!.SwitchToTopTab();
                break;
            case Section.AroundMe:
                UIAnalyticHelper.SendLegacyUIEvent(MainUi, "all_clubs", "my_club_rank");
                aroundMeDelegate!.SwitchToAroundMe(MyClubId ?? "");
                break;
            case Section.Browse:
                Search();
                break;
            case Section.Inbox:
                UIAnalyticHelper.SendLegacyUIEvent(MainUi, "club_inbox", "btn_clicked");
                clubInboxDelegate!.SwitchToClubInbox(MyClubId ?? "");
                break;
        }
    }

    private void ShowMyClubEntry()
    {
        var row = MyClubEntry!;
        row.GameObject.SetActive(false);
        var list = topClubDelegate!.scrollRect!.GameObject.RectTransform;
        list.OffsetMin = list.OffsetMin with { y = MyClubId is { Length: > 0 } ? row.GameObject.RectTransform.SizeDelta.y + MyClubGap : 0 };
        if (MyClubId is { Length: > 0 } mine)
            Clubs.GetClubRank(mine, null, (ranked, _) =>
            {
                if (!this.Exists() || ClubsCachedDataCenter.Inst.MyClub is not { } club)
                    return;
                row.GameObject.SetActive(true);
                row.SetClub(new ClubEntryV2Data(club, ranked?.perk, ranked?.rank ?? -1, "-", "", ""));
                row.SetSelectionState(true);
            });
    }

    private void OnJoined(ClubModel club)
    {
        if (IsShowing)
            Hide();
    }
}
