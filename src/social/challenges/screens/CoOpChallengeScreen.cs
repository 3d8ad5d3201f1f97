/*
 * Shows one relay at full screen and keeps it current while it is open. Init stores the challenge
 * and has to come before the view is shown, for OnDidStartShow draws everything through Refresh.
 * From then on OnStep drives the clock and asks the server for news at intervals while the friend
 * has the turn. News comes back through the cache's update event, where OnNews compares the
 * relay's state with the one last drawn and chooses between a full Refresh and a small update. The
 * two classes at the end each claim their own place in Sole before they set anything up.
 */
using System.Globalization;

/// <summary>One relay: two friends hold a rope, between them hang the tasks of the round, and a chest waits for both.</summary>
public abstract partial class CoOpChallengeScreen : FullScreenView
{
    /// <summary>While the friend plays, one looks over his shoulder so often.</summary>
    private const float SecondsBetweenLooks = 5;

    public CoOpChallenge_Streak_View? streak;

    public UserPortraitUIController? myPortrait;
    public UserPortraitUIController? friendPortrait;
    public Label? friendName;

    /// <summary>Shown while the friend plays, with what he says.</summary>
    public GameObject? friendTurnTxtGrp;
    public Label? friendTurnTxt;
    public GameObject? myTurnSign;
    public Label? friendWords;

    private IFriendChallengeLocalCache? cache;
    /// <summary>
    /// What StateOf gave at the last Refresh; OnNews measures fresh news against it.
    /// </summary>
    private string lastSeen = "";
    /// <summary>
    /// Starts at zero, so the first step in the friend's turn asks the server at once.
    /// </summary>
    private float untilNextLook;
    /// <summary>
    /// Read when hiding starts: true leads the game back to the friend centre. Init sets it, Play
    /// clears it.
    /// </summary>
    private bool trasnitionBackUponClose;

    /// <summary>
    /// Null until Init has run. OnStep and OnNews check for that; Refresh, CanPlay and Friend rely
    /// on it being set.
    /// </summary>
    public IFriendChallengeModel? Challenge { get; private set; }

    /// <summary>Not in a relay whose time is over.</summary>
    public bool CanPlay => Manager.MyTurn(Challenge) && !HasReward && !Challenge!.IsExpired();

    protected override GameStateMachine.State GameState => GameStateMachine.State.FriendCenterChallenge;

    protected static IFriendChallengeUIManager Manager => Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();

    public IFriendCenterProfileModel Friend =>
        Locator.Inst.GetRequiredService<IFriendCenterProfilesService>().GetProfile(Challenge!.GetOtherPlayerTuid(Manager.MyTuid()));

    /// <summary>The game comes back here after a turn.</summary>
    public void InitFromCurrentChallenge() => Init(Locator.Inst.GetRequiredService<IFriendChallengeCurrentChallenge>().GetCurrentChallenge());

    public void Open(IFriendChallengeModel challenge)
    {
        // The challenge must be in place before Show, because the Refresh in OnDidStartShow reads
        // it.
        Init(challenge);
        Show();
    }

    /// <summary>The friend centre gives way to the table; the way back leads here.</summary>
    public void Play(IFriendChallengeTaskModel task)
    {
        // Must be cleared before Hide, or OnDidStartHide would switch to the friend centre while a
        // turn begins.
        trasnitionBackUponClose = false;
        FriendCenterMainViewBase.Current?.HideWithoutStateTransition();
        Manager.Play(task);
        Hide();
    }

    public void CloseView()
    {
        Manager.SyncChallengesFromServer(null);
        Hide();
    }

    /// <summary>Wired to the button with the question mark.</summary>
    public void OnClickInfo()
    {
        Locator.Inst.GetRequiredService<ILorvaneAnalyticsV2Service>().SendUIEvent("fc_challenges_client", "info_btn_click", "fcr_rules");
        CoOpChallenge_Streak_Info_View.LoadAndCall(view =>
        {
            view!.Init(Challenge!);
            view.Show();
        }, false, true);
    }

    /// <summary>
    /// Called by the subclasses once their claim has succeeded. It runs base.OnCreated itself, so a
    /// view that is turned away gets neither that nor the subscription.
    /// </summary>
    protected void SetUp()
    {
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        ExitClicked += CloseView;
        cache = Locator.Inst.GetRequiredService<IFriendChallengeLocalCache>();
        cache.OnChallengesUpdated += OnNews;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The cache is null when SetUp never ran, and then there is nothing to unsubscribe.
        if (cache != null)
            cache.OnChallengesUpdated -= OnNews;
    }

    protected override void SetPreviousGameStateForFullScreenView()
    {
    }

    protected override void OnDidStartShow()
    {
        SetGameState(GameState);
        Refresh();
        // Comes after Refresh, so the relay is already drawn while the wait goes on; when the
        // progress is saved in time, Refresh runs again.
        WaitForSavedProgress();
        base.OnDidStartShow();
    }

    protected override void OnDidStartHide()
    {
        if (trasnitionBackUponClose)
            Locator.Inst.GetRequiredService<IGameStateMachine>().TransitionState(GameState, GameStateMachine.State.FriendCenter, null);
        base.OnDidStartHide();
    }

    protected override void OnStep()
    {
        if (Challenge == null || !IsShowing())
            return;
        UpdateTimer();
        // In the player's own turn the countdown is not even evaluated, so it stands still and
        // goes on from the same value in the friend's next turn.
        if (Manager.MyTurn(Challenge) || (untilNextLook -= Clock.RealDelta) > 0)
            return;
        untilNextLook = SecondsBetweenLooks;
        Manager.SyncChallengesFromServer(null);
    }

    protected void Refresh()
    {
        var (challenge, friend) = (Challenge!, Friend);
        // Taken before the drawing, so that the next news is compared with the state shown here.
        lastSeen = StateOf(challenge);
        FriendPortrait.Show(myPortrait, (IFriendCenterProfileModel)Locator.Inst.GetRequiredService<IPlayerDataService>());
        FriendPortrait.Show(friendPortrait, friend);
        friendName!.Text = friend.GetName();
        var (isMyTurn, hasReward) = (Manager.MyTurn(challenge), HasReward);
        // CanPlay asks for more than isMyTurn. In a relay that expired in the player's turn, both
        // this sign and the friend's text below stay hidden.
        myTurnSign!.SetActive(CanPlay);
        friendTurnTxtGrp!.SetActive(!isMyTurn && !hasReward);
        friendTurnTxt!.Text = Text.Inst.TranslateIfContains("fc_their_turn_task_view_msg", [friend.GetName()]);
        friendWords!.Text = WordsOfFriend(isMyTurn, hasReward);
        StartTimer();
        PlayWhatIsNew();
    }

    /// <summary>What matters for the whole picture; progress alone only moves the meter.</summary>
    private static string StateOf(IFriendChallengeModel challenge) =>
        $"{challenge.GetStatus()} {challenge.GetCurrentTask()?.GetTaskInstanceId()} {challenge.CanClaimReward(Manager.MyTuid())} {Manager.RewardWasClaimedButWasNotDisplayed(challenge)}";

    private void Init(IFriendChallengeModel? challenge) => (Challenge, trasnitionBackUponClose) = (challenge, true);

    private void OnNews()
    {
        // News in the middle of a transition is dropped, but lastSeen stays as it was, so a change
        // of state still leads to a Refresh when the next news comes.
        if (!this.Exists() || !IsShowing() || Challenge == null || InTransitioning)
            return;
        if (StateOf(Challenge) != lastSeen)
            Refresh();
        else if (!isTelling)
        {
            streak!.RefreshTasks();
            friendWords!.Text = WordsOfFriend(Manager.MyTurn(Challenge), HasReward);
        }
    }

    private string WordsOfFriend(bool isMyTurn, bool hasReward)
    {
        var task = Challenge!.GetCurrentTask();
        // The cast keeps the fraction, and a goal of 0 counts as 1 so that nothing is divided by
        // zero. Progress 3 of 10 gives 0.3 and "halfway"; 7 of 10 gives 0.7, which is no longer
        // below the limit, and so "nearly".
        var part = task == null ? 0 : (float)task.GetProgress() / Math.Max(1, task.GetGoal());
        // The order decides: a chest outranks an expired relay, and that outranks whose turn it
        // is. Progress counts only in the friend's turn.
        var key = hasReward ? "fc_says_chest" : Challenge.IsExpired() ? "fc_says_over" : isMyTurn ? "fc_says_cheer"
            : part == 0 ? "fc_says_started" : part < 0.7f ? "fc_says_halfway" : "fc_says_nearly";
        // Without a task the argument is null, which string.Format writes as nothing.
        return string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains(key), task?.GetProgress());
    }
}

/// <summary>The second layout: wins bring time.</summary>
[CanUnloadPrefabInstance]
public class CoOpChallenge_Challenge_View_V2 : CoOpChallengeScreen
{
    protected override string BackButtonContext => nameof(CoOpChallenge_Challenge_View_V2);

    public static void LoadAndCall(Action<CoOpChallenge_Challenge_View_V2?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<CoOpChallenge_Challenge_View_V2>.Use(action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        if (Sole<CoOpChallenge_Challenge_View_V2>.Claim(this))
            SetUp();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Also reached by a view whose claim failed; base.OnDestroyed copes with that through its
        // check of the cache.
        Sole<CoOpChallenge_Challenge_View_V2>.Leave(this);
    }
}

/// <summary>The first layout, for relays of a single round.</summary>
[CanUnloadPrefabInstance]
public class CoOpChallenge_Challenge_View : CoOpChallengeScreen
{
    public static void LoadAndCall(Action<CoOpChallenge_Challenge_View?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<CoOpChallenge_Challenge_View>.Use(action, callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        // Without the claim nothing is set up, so a surplus view never listens to the cache.
        if (Sole<CoOpChallenge_Challenge_View>.Claim(this))
            SetUp();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<CoOpChallenge_Challenge_View>.Leave(this);
    }
}
