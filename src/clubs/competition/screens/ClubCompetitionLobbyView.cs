using System.Collections;

/// <summary>How the player's club does in the competition, and the way to games and to the field.</summary>
[CanUnloadPrefabInstance]
public class ClubCompetitionLobbyView : AwaitedScreenView
{
    public Animator? characterAnimator;
    public GameObject? loadingObj;
    public GameObject? rewardLoadingObj;
    public Label? noEventTxt;
    public GameObject? timerGrp;
    public Label? timerLable;
    public Label? timerTxt;
    public Label? bannerTxt;
    public Animator? bannerAnimator;
    public Label? buttonTxt;
    public Image? playBtnImg;
    public BetterButton? playButton;
    public Sprite? lime;
    public Sprite? orange;
    public BetterButton? viewPlayfieldButton;
    public Label? msgText;
    public ClubCompetitionMemberRankView? memberRankView;
    public ClubCompetitionParticipantsView? clubCompetitionParticipantsView;
    public ClubCompetitionClubRankView? clubCompetitionClubRankView;

    private ClubCompetitionLobbyController? controller;
    private bool stateTransitionUponClose;

    public static ClubCompetitionLobbyView? Inst => Sole<ClubCompetitionLobbyView>.Inst;

    protected override GameStateMachine.State GameState => GameStateMachine.State.ClubCompetitionLobby;

    public static void LoadAndCall(Action<ClubCompetitionLobbyView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubCompetitionLobbyView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>From the club's home, behind clouds.</summary>
    public static void Open()
    {
        var competition = Services.Of<IClubCompetitionUIManager>();
        Services.Of<IClubCompetitonAnalytics>().TapHudBtn(competition.GetClubCompetition()?.EventId(), competition.GetClubModel()?.groupId);
        UpdateMgr.Inst.StartSequence(DoOpen());
    }

    public override void Show(Action? finishedShowingCallback)
    {
        stateTransitionUponClose = true;
        base.Show(finishedShowingCallback);
    }

    /// <summary>Another screen takes over.</summary>
    public void HideWithoutStateTransition()
    {
        stateTransitionUponClose = false;
        Hide();
    }

    public void ShowMemberQualifiedBanner() => ShowBanner("cc_member_qualified");

    public void ShowClubQualifiedBanner() => ShowBanner("cc_club_qualified");

    /// <summary>Wired to the large button.</summary>
    public void OnClickPlay() => controller?.OnClickPlay();

    /// <summary>Wired to the small button beside it.</summary>
    public void OnClickOpenPlayfield() => controller?.OpenMiniGame(ClubCompetitionPlayfieldController.PlayfieldState.Spectate);

    /// <summary>Wired to the button with the "i".</summary>
    public void OnClickMoreInfo() => ClubCompetitionInfoView.LoadAndCall(static info => info.OrNull()?.Show(), false, true);

    /// <param name="message">Null for none.</param>
    /// <param name="timer">What the time counts down to; null for no time.</param>
    /// <param name="button">What the large button says; null for no button.</param>
    public void SetState(string? message, string? timer, string? button = null, bool isDigging = false, bool canWatch = false)
    {
        msgText!.GameObject.SetActive(message != null);
        msgText.Text = message ?? "";
        timerGrp!.SetActive(timer != null);
        timerLable!.Text = Text.Inst.TranslateIfContains(timer ?? "");
        playButton!.GameObject.SetActive(button != null);
        buttonTxt!.Text = button ?? "";
        playBtnImg!.Sprite = isDigging ? lime : orange;
        viewPlayfieldButton!.GameObject.SetActive(canWatch);
        noEventTxt!.GameObject.SetActive(false);
    }

    public void ShowNoEvent()
    {
        SetState(null, null);
        ShowLists(false, false);
        noEventTxt!.GameObject.SetActive(true);
    }

    public void SetParticipantsForQualification(List<ClubCompetitionParticipantModel> participants, int membersNeeded)
    {
        ShowLists(true, false);
        clubCompetitionParticipantsView!.SetParticipants(participants, ClubCompetitionParticipantsView.Context.Qualification, membersNeeded);
    }

    public void SetClubs(List<ClubCompetitionClubModel> clubs, List<ClubCompetitionRewardsConfig> rewards)
    {
        ShowLists(false, true);
        clubCompetitionClubRankView!.SetClubs(clubs, rewards, controller);
    }

    public void ShowTimer(TimeSpan left) => timerTxt!.Text = TimeUtils.GetTimeString_V2_Localized(left);

    protected override void OnCreated()
    {
        if (!Sole<ClubCompetitionLobbyView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        controller = Services.Make<ClubCompetitionLobbyController>();
        controller.RegisterView(this);
        SetState(null, null);
        ShowLists(false, false);
    }

    protected override void OnDestroyed()
    {
        Sole<ClubCompetitionLobbyView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        RunShowFinishedCallbackOnce();
        controller?.OnShowStarted();
        characterAnimator!.Play("Show");
        TransitionManager.TransitionOut(0.1f);
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        controller?.OnShowFinished();
        ClubMainScreenView.Inst?.ToggleClubMainPanel(false);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        characterAnimator!.Play("Hide");
    }

    protected override void OnDidFinishHide()
    {
        if (stateTransitionUponClose)
            Services.Of<IGameStateMachine>().TransitionState_Back();
        base.OnDidFinishHide();
        controller?.OnHidden();
    }

    private static IEnumerator DoOpen()
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        Services.Of<IGameStateMachine>().TransitionState(GameStateMachine.State.ClubCompetitionLobby, null, null);
    }

    private void ShowLists(bool members, bool clubs)
    {
        clubCompetitionParticipantsView!.GameObject.SetActive(members);
        clubCompetitionClubRankView!.GameObject.SetActive(clubs);
    }

    private void ShowBanner(string text)
    {
        bannerTxt!.Text = Text.Inst.TranslateIfContains(text);
        AnimatorHelper.PlayAnimation(bannerAnimator, "show", normalizedTime: 0);
    }
}
