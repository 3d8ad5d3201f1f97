/// <summary>All clubs: those that fit the player or have the name that he looks for, the best ones, and those around his own.</summary>
[CanUnloadPrefabInstance]
public class ClubhouseUIV2Controller : UIBaseController
{
    public InputField? searchInputUI;
    public GameObject? browseTabListRootNode;
    public GameObject? clubEntryPrefab;
    public GameObject? browseLoadingGo;
    public GameObject? browseNoResultTextUI;
    public ToggleGroup? tabs;

    /// <summary>In the order of <see cref="Section"/>, as the pages below.</summary>
    public Toggle[] tabButtons = [];

    public GameObject[] pages = [];
    public GameObject? clubBanner;
    public ClubhouseTopClubScrollDelegate? topClubDelegate;
    public ClubhouseAroundMeScrollDelegate? aroundMeDelegate;

    private IClubEntryController? entry;
    private Section first;
    private Section? shown;
    private int question;

    private enum Section
    {
        Browse,
        TopClubs,
        AroundMe,
    }

    public static ClubhouseUIV2Controller? Inst => Sole<ClubhouseUIV2Controller>.Inst;

    public bool IsShowing => panel.Exists() && panel.ActiveInHierarchy;

    protected override string BackButtonContext => "ClubHouse";

    /// <param name="from">Leads on when the player has joined a club.</param>
    public static void FindClubs(IClubEntryController? from) => Open(from, Section.Browse);

    /// <summary>Opens the places of all clubs.</summary>
    public static void ShowTopClubs() => Open(null, Section.TopClubs);

    /// <summary>Wired to the close button.</summary>
    public void OnCloseButtonClicked() => Hide();

    /// <summary>Wired to the magnifying glass.</summary>
    public void OnSearchClicked() => Search();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<ClubhouseUIV2Controller>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        searchInputUI!.Submitted += _ => Search();
        (topClubDelegate!.joinedCallback, aroundMeDelegate!.joinedCallback) = (OnJoined, OnJoined);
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
        Sole<ClubhouseUIV2Controller>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        searchInputUI!.SetTextWithoutNotice("");
        tabButtons[(int)Section.AroundMe].GameObject.SetActive(ClubsCachedDataCenter.Inst.MyClubId is { Length: > 0 });
        shown = null;
        tabButtons[(int)first].IsOn = true;
        SwitchTo(first);
    }

    private static void Open(IClubEntryController? from, Section section) => Sole<ClubhouseUIV2Controller>.Use(house =>
    {
        if (!house.Exists())
            return;
        (house.entry, house.first) = (from, section);
        house.Show();
    });

    private void SwitchTo(Section section)
    {
        if (shown == section)
            return;
        shown = section;
        for (var i = 0; i < pages.Length; i++)
            pages[i].SetActive(i == (int)section);
        clubBanner!.SetActive(section != Section.Browse);
        if (section == Section.Browse)
        {
            Search();
            return;
        }
        UIAnalyticHelper.SendLegacyUIEvent("clubs_main_ui", "all_clubs", section == Section.TopClubs ? "top_50" : "my_club_rank");
        if (section == Section.TopClubs)
            topClubDelegate!.SwitchToTopTab();
        else
            aroundMeDelegate!.SwitchToAroundMe(ClubsCachedDataCenter.Inst.MyClubId ?? "");
    }

    private void Search()
    {
        var text = searchInputUI!.Text.Trim();
        var asked = ++question;
        ShowClubs([], null, "");
        browseLoadingGo!.SetActive(true);
        browseNoResultTextUI!.SetActive(false);
        UIAnalyticHelper.SendLegacyUIEvent("clubs_main_ui", "discover", text == "" ? "btn_clicked" : "search", text);
        if (text == "")
            ClubsOperationManager.Inst.GetRecommendedClubs_ClubEntry_Find(ClubsCfg.Inst!.querySizeForRecommendations,
                (found, error) => Answer(asked, found?.clubs, found?.perks, "discover_tab", error));
        else
            ClubsOperationManager.Inst.SearchClubs(text, (found, error) => Answer(asked, found?.clubs, found?.perks, "search_result", error));
    }

    private void Answer(int asked, IEnumerable<ClubModel>? clubs, ClubPerksModel[]? perks, string context, ClubsOperationError? error)
    {
        if (!this.Exists() || asked != question)
            return;
        browseLoadingGo!.SetActive(false);
        List<ClubModel> others = [.. (clubs ?? []).Where(static club => club.clubId != ClubsCachedDataCenter.Inst.MyClubId)];
        browseNoResultTextUI!.SetActive(others.Count == 0);
        ShowClubs(others, perks, context);
        if (error != null && error.code != ZOZNetworkError.NOT_FOUND)
            Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
    }

    private void ShowClubs(List<ClubModel> clubs, ClubPerksModel[]? perks, string context)
    {
        var place = browseTabListRootNode!.Transform;
        foreach (var old in place.Children.ToArray())
            Destroy(old.GameObject);
        foreach (var club in clubs)
        {
            var row = Instantiate(clubEntryPrefab!, place, false).GetComponent<ClubEntryV2UI>()!;
            row.SetClub(new ClubEntryV2Data(club, ClubRecommendationModel.FindPerkThroughClubId(perks, club.clubId), -1, "", context, club.recommendedResultType));
            row.joinedCallback = OnJoined;
        }
    }

    private void OnJoined()
    {
        Hide();
        if (entry is { IsShowing: true } waiting)
            waiting.SetPostJoinStateAndHide();
        else if (ClubMainScreenController.IsShowing)
            ClubMainScreenView.Inst!.DoRefreshClubUI();
        else
            Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(ClubMainScreenEntranceSource.ClubEntry, null, null);
    }
}
