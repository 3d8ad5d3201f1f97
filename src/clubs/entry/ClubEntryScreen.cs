/// <summary>Where a player without a club finds one: clubs that fit, which one tap joins, the way to others, and to one of his own.</summary>
[CanUnloadPrefabInstance]
public abstract class ClubEntryScreen : UIBaseController, IClubEntryController
{
    private const string Discovery = "discovery_v4";

    public BetterButton? createBtn;

    /// <summary>Says which level opens the founding of clubs.</summary>
    public Label? createUnlockedAtATextUI;
    public GameObject? loadingJoinGO;

    private IClubAnalytics clubAnalytics = null!;
    private IClubRecommendationFlow clubRecommendationFlow = null!;
    private StateTransition hideStateTransitionsTo;
    private bool joinInProcess;

    /// <summary>Where the next hide leads.</summary>
    private enum StateTransition
    {
        Island,
        CreateAClub,
        ClubScreen,
    }

    public bool IsShowing => panel.Exists() && panel.ActiveInHierarchy;

    protected override string BackButtonContext => "ClubEntry";

    /// <summary>For the reports, as the next one.</summary>
    protected abstract string Version { get; }

    protected string Context => "ClubEntry" + Version;

    /// <summary>Wired to the close button.</summary>
    public CoroutineHandle? ExitButtonClicked()
    {
        Report("close");
        return WaitHide();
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

    public void SetPostJoinStateAndHide()
    {
        hideStateTransitionsTo = StateTransition.ClubScreen;
        Hide();
    }

    protected abstract void LoadClubs();

    protected override void OnCreated()
    {
        if (!Sole<ClubEntryScreen>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        clubAnalytics = Services.Of<IClubAnalytics>();
        clubRecommendationFlow = Services.Of<IClubRecommendationFlow>();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubEntryScreen>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        SetGameState(GameStateMachine.State.ClubEntry);
        (hideStateTransitionsTo, joinInProcess) = (StateTransition.Island, false);
        var level = ClubsCfg.Inst!.levelRequiredToCreateClub;
        createUnlockedAtATextUI!.Text = string.Format(Text.Inst.TranslateIfContains(ClubsText.COMPLETE_LEVEL_TO_CREATE_MSG), level - 1);
        SetCreateButtonState(IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum >= level);
        LoadClubs();
        Report("show");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        if (hideStateTransitionsTo == StateTransition.Island)
            SetGameState(Services.Of<IEndOfWorldManager>().GetMapState());
        else if (hideStateTransitionsTo == StateTransition.ClubScreen)
        {
            Services.Of<IClubMainScreenEntranceFlow>().EnterClubMainScreen(ClubMainScreenEntranceSource.ClubEntry, null, null);
            SetGameState(GameStateMachine.State.Club);
        }
    }

    protected static void Alert(ClubsOperationError error)
    {
        if (error.code == ZOZNetworkError.NOT_FOUND)
            error.alertMessage = ClubsText.NO_RECOMMENDED_CLUB_MSG;
        Services.Of<IGenericDialogManager>().Alert(error.alertTitle, error.alertMessage);
    }

    protected void Report(string what) => clubAnalytics.ClubEntry(what, "", "", Version);

    protected virtual void SetCreateButtonState(bool isOpen)
    {
        createBtn!.Interactable = isOpen;
        createUnlockedAtATextUI!.GameObject.SetActive(!isOpen);
    }

    /// <summary>One tap joins; a second one while the server thinks does nothing.</summary>
    protected void JoinButtonClicked(string clubId)
    {
        if (joinInProcess)
            return;
        joinInProcess = true;
        var wasLooking = clubRecommendationFlow.InDiscoveryMode();
        clubAnalytics.ClubEntry("join_clicked", clubId, Context, wasLooking ? Discovery : Version);
        ClubsOperationManager.Inst.JoinClub(clubId, null, (club, error) =>
        {
            joinInProcess = false;
            if (club == null)
            {
                clubAnalytics.ClubEntry("join_failed", clubId, error?.code ?? "", Version, 0);
                Services.Of<IGenericDialogManager>().Alert(error!.alertTitle, error.alertMessage);
                return;
            }
            clubAnalytics.ClubEntry("join_success", clubId, Context, wasLooking ? Discovery : club.recommendedResultType, club.memberCount);
            ClubArrival.Lead(ClubMainScreenEntranceSource.ClubEntry);
        });
    }
}
