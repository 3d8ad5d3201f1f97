/// <summary>Where a player without a club finds one: some clubs that fit, each with a button that joins it; the way to others, and to one of his own.</summary>
[CanUnloadPrefabInstance]
public partial class ClubEntryControllerV2 : UIBaseController, IClubEntryController
{
    public const string VERSION = "V2";

    private const string Context = "ClubEntryV2";
    private const string Discovery = "discovery_v4";

    public BetterButton? createBtn;

    /// <summary>Says which level opens the founding of clubs.</summary>
    public Label? createUnlockedAtATextUI;

    /// <summary>The clubhouse shows all clubs.</summary>
    [OptionalReference]
    public GameObject? searchGO;

    public GameObject? recommendedClubsRefreshGO;
    public GameObject? recommendedClubsContentPanelGO;
    public GameObject? recommendedClubListItem_EntryOnly_Prefab;
    public GameObject? loadingJoinGO;
    public GameObject? noClubRecommendationsGO;

    /// <summary>By place.</summary>
    public Color[] bannerColors = [];

    /// <summary>So many clubs are seen at once.</summary>
    public int clubEntryRecommendationsLimit = 3;

    private IClubAnalytics clubAnalytics = null!;
    private IClubRecommendationFlow clubRecommendationFlow = null!;
    private StateTransition hideStateTransitionsTo;
    private bool allowClubInfoClick = true;
    private bool joinInProcess;

    /// <summary>Where the next hide leads.</summary>
    private enum StateTransition
    {
        Island,
        CreateAClub,
        ClubScreen,
    }

    public static ClubEntryControllerV2? Inst => Sole<ClubEntryControllerV2>.Inst;

    public bool IsShowing => panel.Exists() && panel.ActiveInHierarchy;

    protected override string BackButtonContext => "ClubEntry";

    /// <summary>Wired to the close button.</summary>
    public CoroutineHandle? ExitButtonClicked()
    {
        Report("close");
        return WaitHide();
    }

    /// <summary>Wired to the button for other clubs.</summary>
    public void RecommendedClubsRefreshClicked()
    {
        Report("refresh_list_clicked");
        LoadClubRecommendationContent(true);
    }

    /// <summary>Wired to the search.</summary>
    public void SearchButtonClicked()
    {
        Report("find_clicked");
        ClubhouseUIV2Controller.FindClubs(this);
    }

    /// <summary>Wired to the founding of a club.</summary>
    public void CreateButtonClicked()
    {
        Report("create_clicked");
        hideStateTransitionsTo = StateTransition.CreateAClub;
        ScreenTrackingController.SkipHideNotifyUntilNextShow();
        ClubCreateController.LoadAndCall(static dialog =>
        {
            if (dialog.Exists())
                dialog.Show();
            else
                ScreenTrackingController.UndoSkipHideNotify();
        }, true, true);
        Hide();
    }

    /// <summary>Wired to the question what clubs are.</summary>
    public void ShowMeClicked()
    {
        Report("show_me_clicked");
        BottomHudFtueUIController.LoadAndCall(static guide => guide.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_CLUBS, false, null), true, true);
    }

    /// <summary>For who has joined a club on another screen that lies above this one.</summary>
    public void SetPostJoinStateAndHide()
    {
        hideStateTransitionsTo = StateTransition.ClubScreen;
        Hide();
    }

    protected override void OnCreated()
    {
        if (!Sole<ClubEntryControllerV2>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        clubAnalytics = Services.Of<IClubAnalytics>();
        clubRecommendationFlow = Services.Of<IClubRecommendationFlow>();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubEntryControllerV2>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        SetGameState(GameStateMachine.State.ClubEntry);
        (hideStateTransitionsTo, allowClubInfoClick, joinInProcess) = (StateTransition.Island, true, false);
        SetCreateButtonState(IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID));
        LoadClubRecommendationContent(false);
        Report("show");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (hideStateTransitionsTo == StateTransition.Island)
            SetGameState(GameStateMachine.State.Island);
        else if (hideStateTransitionsTo == StateTransition.ClubScreen)
        {
            Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(ClubMainScreenEntranceSource.ClubEntry, null, null);
            SetGameState(GameStateMachine.State.Club);
        }
    }

    private static void Alert(ClubsOperationError error) => Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);

    private void Report(string what) => clubAnalytics.ClubEntry(what, "", "", VERSION);

    private void SetCreateButtonState(IslandInfo? islandInfo)
    {
        var level = ClubsCfg.Inst!.levelRequiredToCreateClub;
        var isOpen = islandInfo?.CurrentLevelNum >= level;
        createBtn!.Interactable = isOpen;
        createUnlockedAtATextUI!.GameObject.SetActive(!isOpen);
        createUnlockedAtATextUI.Text = string.Format(Text.Inst.TranslateIfContains(ClubsText.COMPLETE_LEVEL_TO_CREATE_MSG), level - 1);
    }

    /// <summary>One tap joins; a second one while the server thinks does nothing.</summary>
    private void JoinButtonClicked(string clubId)
    {
        if (joinInProcess)
            return;
        joinInProcess = true;
        var wasLooking = clubRecommendationFlow.InDiscoveryMode();
        clubAnalytics.ClubEntry("join_clicked", clubId, Context, wasLooking ? Discovery : VERSION);
        ClubsOperationManager.Inst.JoinClub(clubId, null, (club, error) =>
        {
            joinInProcess = false;
            if (club == null)
            {
                clubAnalytics.ClubEntry("join_failed", clubId, error?.code ?? "", VERSION, 0);
                Alert(error!);
                return;
            }
            clubRecommendationFlow.JoinedClub();
            clubAnalytics.ClubEntry("join_success", clubId, Context, wasLooking ? Discovery : club.recommendedResultType, club.memberCount);
            if (this.Exists())
                SetPostJoinStateAndHide();
        });
    }

    private void ClubInfoButtonClicked(ClubModel curClub, ClubPerksModel? curPerk, int curRank, string context)
    {
        if (!allowClubInfoClick || curClub.clubId == ClubsCachedDataCenter.Inst.MyClubId)
            return;
        ClubInfoUIController.LoadAndCall(info =>
        {
            if (!info.Exists())
                return;
            allowClubInfoClick = false;
            (info.m_Club, info.m_Perk, info.m_Rank) = (curClub, curPerk, curRank);
            info.infoCfg = new ClubInfoUIController.ShowCfg
            {
                source = context, waitHideCallback = () => allowClubInfoClick = true, clubJoinedAndNowHiddingCallback = SetPostJoinStateAndHide,
            };
            info.WaitShow();
        }, false, true);
    }
}
