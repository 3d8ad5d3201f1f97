/// <summary>Picks the friend with whom a relay begins. Who can run now stands first.</summary>
[CanUnloadPrefabInstance]
public class CoOpChallenge_AddPlayer_View : UIBaseModalDialogController
{
    public GameObject? _loadingIndicator;
    public GameObject? _noFriendsGO;
    public GameObject? RowPrefab;
    public RectTransform? Rows;
    public BetterButton? _startButton;

    /// <summary>
    /// Null while nobody is chosen. It points to a row that Refresh destroys, so the choice
    /// outlives a redraw through FriendId alone.
    /// </summary>
    private CoOpChallenge_AddPlayerListItem_View? _selectedFriend;
    private IFriendCenterUpdateService? _updater;
    /// <summary>
    /// True from the request until its answer; it blocks a second request and keeps the button off.
    /// </summary>
    private bool _loadingChallenge;
    private bool hasTold;

    private static IFriendChallengeUIManager Manager => Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();

    private static IFriendshipTracker Friends => Locator.Inst.GetRequiredService<IFriendshipTracker>();

    private static IFriendCenterAnalytics Analytics => Locator.Inst.GetRequiredService<IFriendCenterAnalytics>();

    public static void LoadAndCall(Action<CoOpChallenge_AddPlayer_View?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<CoOpChallenge_AddPlayer_View>.Use(action, callOnFailure, activityIndicator);

    /// <summary>A second touch takes the choice back.</summary>
    public void Select(CoOpChallenge_AddPlayerListItem_View row)
    {
        // Compared before the field changes. With A chosen, a touch on A clears its mark and
        // leaves nobody chosen; a touch on B moves the mark from A to B.
        var isTakenBack = _selectedFriend == row;
        _selectedFriend.OrNull()?.SetSelectedVisibility(false);
        _selectedFriend = isTakenBack ? null : row;
        _selectedFriend.OrNull()?.SetSelectedVisibility(true);
        UpdateStartButton();
    }

    /// <summary>Wired to the green button.</summary>
    public void OnStartChallengeClicked()
    {
        if (!_selectedFriend.Exists() || _loadingChallenge)
            return;
        _loadingChallenge = true;
        UpdateStartButton();
        Manager.CreateChallenge(_selectedFriend.FriendId, (success, error) =>
        {
            _loadingChallenge = false;
            // The answer may come after the view is gone, and then neither the button nor a dialog
            // may be touched.
            if (!this.Exists())
                return;
            if (success)
                Hide();
            else
                Explain(error);
            // After a failure the view stays open with the same choice, and this makes the button
            // usable again.
            UpdateStartButton();
        });
    }

    /// <summary>Wired to the button for who has no friends yet.</summary>
    public void OnFindFriendsClicked()
    {
        Hide();
        // When no main view is there, the dialog just hides.
        FriendCenterMainViewBase.Current?.FindFriends();
    }

    protected override void OnCreated()
    {
        // A surplus view stops here, without base.OnCreated and without an updater.
        if (!Sole<CoOpChallenge_AddPlayer_View>.Claim(this))
            return;
        base.OnCreated();
        _updater = Locator.Inst.GetRequiredService<IFriendCenterUpdateService>();
        // Subscribed before Update is called, so that an answer raised during that very call is
        // heard, too.
        _updater.OnUpdated += Refresh;
        _updater.Update();
        UpdateStartButton();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The updater is set only after a successful claim, so the lines below rely on Leave
        // saying yes to no other view.
        if (!Sole<CoOpChallenge_AddPlayer_View>.Leave(this))
            return;
        _updater!.OnUpdated -= Refresh;
        Analytics.SendAddPlayerToCoOpChallengeClosedEvent();
    }

    /// <summary>
    /// Turns an error code into a title and a text. The three named errors are just shown; whatever
    /// falls to the last case is also logged with its code.
    /// </summary>
    private static void Explain(string error)
    {
        var (title, reason) = error switch
        {
            FriendChallengeStatusChangeReponse.ERROR_CHALLENGE_SLOTS_FULL => ("fc_tab_relay", "fc_relay_slots_full"),
            FriendChallengeStatusChangeReponse.ERROR_CHALLENGE_WITH_FRIEND_ALREADY_IN_DIFFERENT_SLOT => ("fc_tab_relay", "fc_relay_already_in"),
            FriendChallengeStatusChangeReponse.NETWORK_ERROR => ("error", "fc_network_error"),
            _ => ("error", "unknown_error_msg_label"),
        };
        if (reason == "unknown_error_msg_label")
            HOKU.Error("CreateChallenge with error", HOKU.Topic.FRIEND_CENTER, error);
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(title, reason);
    }

    private void Refresh()
    {
        // Until then the rows and the loading indicator stay as they are; a later update calls
        // this again.
        if (!Friends.IsTold)
            return;
        // The id is kept because the rows, and the chosen one with them, are destroyed below.
        var chosen = _selectedFriend.OrNull()?.FriendId;
        // Must be null before the loop, or Select would have an old row to compare with and
        // unmark.
        _selectedFriend = null;
        // Going down from the last child keeps the remaining indexes valid even if a child leaves
        // at once.
        for (var i = Rows!.ChildCount - 1; i >= 0; i--)
            Destroy(Rows.GetChild(i).GameObject);
        // False sorts before true, so available friends come first, and the stable sort keeps the
        // given order within both groups. Busy, free, full, free becomes free, free, busy, full.
        // The list is built once, so the manager isn't asked again when it is counted below.
        var friends = Friends.GetConfirmedFriendIds()
            .Select(static friend => (Friend: friend, State: Manager.CanRequestANewChallenge(friend))).OrderBy(static one => one.State != CanRequestChallengeState.Available).ToList();
        foreach (var (friend, state) in friends)
        {
            var row = Instantiate(RowPrefab!, Rows).GetComponent<CoOpChallenge_AddPlayerListItem_View>()!;
            row.Init(this, friend, state);
            // Restores the earlier choice through Select. A friend who has become unavailable in
            // the meantime is no longer chosen.
            if (friend == chosen && state == CanRequestChallengeState.Available)
                Select(row);
        }
        _noFriendsGO!.SetActive(friends.Count == 0);
        _loadingIndicator!.SetActive(false);
        UpdateStartButton();
        TellOnce(friends.Count(static one => one.State == CanRequestChallengeState.Available), friends.Count);
    }

    /// <summary>
    /// Reports once per view, at the first Refresh that gets as far as drawing. Of 5 friends with 2
    /// available it sends 2 and 3.
    /// </summary>
    private void TellOnce(int available, int all)
    {
        if (!hasTold)
            Locator.Inst.GetRequiredService<ILorvaneAnalyticsV2Service>().SendUIEvent("fc_challenges_client", "show_friend_selection", value_int: available, value_int2: all - available);
        hasTold = true;
    }

    /// <summary>
    /// Has to be called after each change of the choice or of _loadingChallenge, for nothing else
    /// updates the button.
    /// </summary>
    private void UpdateStartButton() => _startButton!.Interactable = _selectedFriend.Exists() && !_loadingChallenge;
}

/// <summary>A friend who may run with the player, or the reason why not now.</summary>
public class CoOpChallenge_AddPlayerListItem_View : Component
{
    public GameObject? _selectedGO;
    public UserPortraitUIController? portraitUi;
    public Label? _nameText;
    public Label? _statusText;
    public BetterButton? _selectPlayerButton;

    private CoOpChallenge_AddPlayer_View? screen;

    /// <summary>
    /// Lets the screen find the same friend again after the rows have been rebuilt, and names the
    /// friend in the request.
    /// </summary>
    public string FriendId { get; private set; } = "";

    public void Init(CoOpChallenge_AddPlayer_View screen, string friend, CanRequestChallengeState state)
    {
        (this.screen, FriendId) = (screen, friend);
        var profile = Locator.Inst.GetRequiredService<IFriendCenterProfilesService>().GetProfile(friend);
        FriendPortrait.Show(portraitUi, profile);
        _nameText!.Text = profile.GetName();
        _statusText!.Text = Text.Inst.TranslateIfContains(state switch
        {
            CanRequestChallengeState.NotInExeriment => "fc_relay_not_in_experiment",
            CanRequestChallengeState.AlreadyInRelay => "fc_relay_already_in",
            CanRequestChallengeState.NoRelaySlotsAvailable => "fc_relay_slots_full",
            _ => "",
        });
        // The same condition under which Refresh restores a choice, so both must change together.
        _selectPlayerButton!.Interactable = state == CanRequestChallengeState.Available;
        // A new row starts unmarked; Refresh calls Select only after this, so a restored mark
        // isn't wiped out.
        SetSelectedVisibility(false);
    }

    /// <summary>
    /// Changes the mark alone; who is chosen is held by the screen, which calls this from Select.
    /// </summary>
    public void SetSelectedVisibility(bool isVis) => _selectedGO!.SetActive(isVis);

    /// <summary>Wired to the row.</summary>
    public void OnAddOrRemoveClicked() => screen!.Select(this);
}
