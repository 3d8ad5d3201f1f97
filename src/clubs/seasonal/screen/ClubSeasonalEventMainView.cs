using System.Collections;
using State = GameStateMachine.State;

/// <summary>The season's screen. While one of its games is played, it lies behind the cards.</summary>
[CanUnloadPrefabInstance]
public partial class ClubSeasonalEventMainView : FullScreenView, IClubSeasonalEventMainView
{
    public const string SCREEN_KEY = nameof(ClubSeasonalEventMainView);

    /// <summary>The layer of the screen, and that of the scenery.</summary>
    private const string MAIN_SORTING_LAYER_NAME = "EventHubMain";
    private const string DECO_SORTING_LAYER_NAME = "Regular";

    public GameObject? TopUiGroup;
    public GameObject? BottomUiGroup;
    public ClubSeasonalEventScrollingListView? scrollingListView;
    public ClubSeasonalEventMainButtonView? mainButtonView;
    public ClubSeasonalEventFreePlayTimerView? freePlayTimerView;
    public ClubSeasonalEventLeaderboardButtonView? leaderboardButtonView;
    public ClubSeasonalEventShopButtonView? shopButtonView;
    public ClubSeasonalEventScoringVisualsView? scoringVisualsView;
    public ClubSeasonalEventDailyContributorView? contributorView;
    public ClubSeasonalEventNarrativeView? narrativeView;
    public BetterButton? infoButton;
    public BetterButton? exitButton;

    /// <summary>Both come with "Show", and rest in "Idle".</summary>
    public Animator? mainCharacterGroupAnimator;
    public Animator? showUiAnimator;
    public Label? seasonTimerText;
    public GameObject? networkAlertGroup;

    /// <summary>More of it flies around the character, the further the club has come.</summary>
    public ParticleSystem[] characterParticleSystems = [];
    public int baseNumCharacterParticles;
    public int numCharacterParticlesPerNode;

    private ClubSeasonalEventMainController controller = null!;
    private IClubSeasonalEventManager? manager;
    private IClubSeasonalEventNodeView? progressingNode;
    private bool hasShownSeasonEndAnnouncement;

    public override string ScreenKey => SCREEN_KEY;

    public bool IsFinishedShowing => controller.IsFinishedShowing;

    public bool IsShowingAsInGameDeco => controller.IsShowingAsInGameDeco;

    public IClubSeasonalEventScoringVisualsView ScoringVisualsView => scoringVisualsView!;

    protected override State GameState => State.ClubSeasonalEventMain;

    protected override DIPSTriggerType OnShowDipsTrigger => DIPSTriggerType.CLUB_SEASONAL_EVENT_OPEN;

    protected override DIPSTriggerType OnHideDipsTrigger => DIPSTriggerType.CLUB_SEASONAL_EVENT_CLOSE;

    protected override bool IgnoreDipsCooldownOnShow => true;

    private BetterButton?[] Buttons =>
        [infoButton, exitButton, mainButtonView?.betterButton, leaderboardButtonView?.betterButton, shopButtonView?.betterButton];

    /// <summary>What is there already doesn't come again, but all that belongs to its coming is done anew.</summary>
    public override CoroutineHandle? WaitShow()
    {
        if (!IsAlreadyIdle)
            return base.WaitShow();
        OnDidStartShow();
        OnDidFinishShow();
        return showCo;
    }

    public override void RemovedFromCurrentlyHiddenList() => UnloadPrefabInstance();

    /// <summary>Wired to the info button.</summary>
    public void MoreInfoClicked() => ShowMoreInfo(null);

    /// <summary>A page that can't be loaded counts as closed, or the story would wait for ever.</summary>
    public void ShowMoreInfo(Action? callOnHide) => BottomHudFtueUIController.LoadAndCall(page =>
    {
        if (page.Exists())
            page.InitializeFtueAndShow(FtueType.FTUE_CSE, showBanner: false, callOnHide);
        else
            callOnHide?.Invoke();
    }, callOnFailure: true, activityIndicator: true);

    public void SetProgressingNode(IClubSeasonalEventNodeView node) => progressingNode = node;

    public void SetClubScorePosition(float xPos) => scrollingListView!.SetClubScorePosition(xPos);

    public void SetClubScoreText(string clubScore) => scrollingListView!.SetClubScoreText(clubScore);

    public void SetClubMeterWidth(float lastNodeClubMeterMaxWorldX) => scrollingListView!.SetClubMeterWidth(lastNodeClubMeterMaxWorldX);

    public void SetContentToProgressingNodePositionX()
    {
        if (scrollingListView!.HasSavedContentProgressingNodePositionX)
            scrollingListView.SetContentToProgressingNodePositionX();
        else if (progressingNode != null)
            UpdateMgr.Inst.StartSequence(GameObject, ScrollToProgressingNode(0));
    }

    public IEnumerator ScrollToProgressingNode(float scrollTimeSeconds)
    {
        if (progressingNode == null)
            yield break;
        yield return scrollingListView!.CenterOnTarget(progressingNode.Root, scrollTimeSeconds);
        scrollingListView.SaveContentProgressingNodePositionX();
    }

    public void ShowToolTipForProgressingNode() => progressingNode?.ShowGoalRequirementsPopup(1);

    public void DismissToolTipForProgressingNode() => progressingNode?.DismissTooltip();

    public void ShowLeaderboardView() => ClubSeasonalEventLeaderboardView.Open();

    internal void ShowOffers() => base.TriggerShowDips();

    internal void SetSeasonTimerText(string timerText) => seasonTimerText!.Text = timerText;

    internal void SetUiVisibility(bool isVis)
    {
        TopUiGroup!.SetActive(isVis);
        BottomUiGroup!.SetActive(isVis);
        scrollingListView!.SetUiVisibility(isVis);
    }

    /// <summary>Touches, buttons and the map's way to be dragged; the back button belongs to the controller.</summary>
    internal void SetTouchable(bool isOn)
    {
        AnswersTouches = isOn;
        foreach (var button in Buttons)
            if (isOn)
                button.OrNull()?.EnableButton();
            else
                button.OrNull()?.DisableButton();
        scrollingListView!.ToggleScrollRectDragInput(isOn);
    }

    internal void SetSortingLayer(bool isInGameDeco)
    {
        var name = isInGameDeco ? DECO_SORTING_LAYER_NAME : MAIN_SORTING_LAYER_NAME;
        foreach (var canvas in GetComponentsInChildren<Canvas>(true))
            canvas.SortingLayer = name;
        foreach (var part in GetComponentsInChildren<Renderer>(true))
            part.SortingLayer = name;
    }

    internal void SetNetworkAlertVisibility(bool isVis)
    {
        networkAlertGroup!.SetActive(isVis);
        if (!isVis)
            return;
        networkAlertGroup.GetComponentInChildren<InfoBubbleUICaller>()?.ShowBubbleInfo();
        InfoBubbleUIController.Inst.OrNull()?.LeaveEscape();
    }

    internal void SetCharacterParticlesCount(int count)
    {
        foreach (var system in characterParticleSystems)
            system.Effect.MaxParticles = count;
    }

    internal IEnumerator DoShowUI()
    {
        SetUiVisibility(true);
        yield return DoShow(showUiAnimator!);
    }

    internal IEnumerator DoShowMainCharacter() => DoShow(mainCharacterGroupAnimator!);

    /// <summary>Once for each time that the screen is loaded.</summary>
    internal void ShowSeasonEndAnnouncement()
    {
        if (hasShownSeasonEndAnnouncement)
            return;
        hasShownSeasonEndAnnouncement = true;
        Services.Of<IGenericDialogManager>().Alert("cse_season_end_title", "cse_season_end_message", callback_: () => this.OrNull()?.TriggerExit());
    }

    /// <summary>Offers wait until the story is told and all finds are given.</summary>
    protected override void TriggerShowDips()
    {
    }

    /// <summary>Behind a table the game stays in its own state.</summary>
    protected override void SetPreviousGameStateForFullScreenView()
    {
        if (!IsShowingAsInGameDeco)
            base.SetPreviousGameStateForFullScreenView();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<ClubSeasonalEventMainView>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        manager = Services.Of<IClubSeasonalEventManager>();
        manager.RegisterMainView(this);
        controller = Services.Make<ClubSeasonalEventMainController>(new RewardClaimCenterWrapper());
        scoringVisualsView!.Init(manager);
        controller.RegisterView(this);
        controller.Refresh();
    }

    protected override void OnDestroyed()
    {
        if (Sole<ClubSeasonalEventMainView>.Leave(this))
            manager?.RegisterMainView(null);
        base.OnDestroyed();
    }

    protected override void OnStep() => controller?.OnViewUpdate();

    /// <summary>Under another screen it waits to be shown again.</summary>
    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        DismissToolTipForProgressingNode();
        if (Services.Of<IUiFullScreenManager>().IsScreenHidden(SCREEN_KEY))
            return;
        manager?.ClearInactiveSeason();
        UnloadPrefabInstance();
    }

    private static IEnumerator DoShow(Animator animator)
    {
        AnimatorHelper.PlayAnimation(animator, "Show");
        while (animator.Exists() && animator.GameObject.ActiveInHierarchy && AnimatorHelper.IsAnimationStatePlaying(animator, "Show"))
            yield return null;
    }
}
