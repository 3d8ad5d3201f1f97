using System.Collections;
using static FriendChallengeUIManager;

/// <summary>The player's relays, the most urgent first, and a place for a new one.</summary>
public abstract class CoOpChallengeMainScreen : Component
{
    private const string _fccFtueKey = "fcc_ftue_key";

    /// <summary>While a friend makes up his mind or plays, or the backend counts, one looks so often how they get on.</summary>
    private const float SecondsBetweenLooks = 5;

    /// <summary>What waits for the player stands before what waits for others. The ranks of those with a clock go by it.</summary>
    private static readonly Dictionary<UIStatus, int> Order = new()
    {
        [UIStatus.COMPLETE] = 1, [UIStatus.COMPLETE_EXPIRED] = 1, [UIStatus.PENDING_ACCEPTION] = 3, [UIStatus.CANCELED] = 4, [UIStatus.EXPIRED] = 4,
        [UIStatus.REJECTED] = 5, [UIStatus.IN_PROGRESS] = 6, [UIStatus.PENDING_SERVER_RESULT] = 7, [UIStatus.PENDING_RESPONSE] = 8,
    };

    public GameObject? PostLoadUI;
    public GameObject? LoadingIndicator;
    public GameObject? CoOpChallengeSlotPrefab;
    public RectTransform? Slots;

    private IFriendChallengeLocalCache? _localCache;
    private float untilNextLook = SecondsBetweenLooks;
    private bool isTold;
    private bool hasFailed;

    public static int MaxChallenges => Manager.NumberOfChallengeSlots();

    public static int CurChallenges => Manager.GetActiveChallenges().Count;

    protected static int Friends => Locator.Inst.GetRequiredService<IFriendshipTracker>().GetConfirmedFriends().Count;

    protected abstract bool CanStart { get; }

    private static IFriendChallengeUIManager Manager => Locator.Inst.GetRequiredService<IFriendChallengeUIManager>();

    /// <summary>Wired to the button with the question mark.</summary>
    public void OnInfoClicked()
    {
        Locator.Inst.GetRequiredService<ILorvaneAnalyticsV2Service>().SendUIEvent("fc_challenges_client", "info_btn_click", "fcr_ftue");
        ShowMoreInfo();
    }

    private static void ShowMoreInfo() =>
        BottomHudFtueUIController.LoadAndCall(static guide => guide.OrNull()?.InitializeFtueAndShow(FtueType.FTUE_FRIEND_CENTER_CHALLENGE, false, null), true, true);

    /// <summary>Those whose story is over for the player are left out.</summary>
    public static List<IFriendChallengeModel> SortChallenges(IEnumerable<IFriendChallengeModel> challenges) =>
    [
        .. challenges.Select(static challenge => (Challenge: challenge, Status: Manager.GetUIStatus(challenge))).Where(static one => Order.ContainsKey(one.Status))
            .OrderBy(static one => one.Status == UIStatus.IN_PROGRESS && Manager.MyTurn(one.Challenge) ? 2 : Order[one.Status])
            .ThenBy(static one => one.Status == UIStatus.IN_PROGRESS ? one.Challenge.GetRemainingTime() : TimeSpan.Zero).Select(static one => one.Challenge),
    ];

    protected override void OnEnabled()
    {
        Locator.Inst.GetRequiredService<IFriendCenterAnalytics>().SendMainUiShowEvent(FriendCenterAnalytics.MAIN_UI_CHALLENGES_SECTION, "");
        _localCache ??= Locator.Inst.GetRequiredService<IFriendChallengeLocalCache>();
        _localCache.OnChallengesUpdated += RefreshView;
        (isTold, hasFailed) = (false, false);
        if (_localCache.GetChallenges().Count > 0)
            RefreshView();
        Manager.SyncChallengesFromServer(OnSynced);
        IntroduceOnce();
    }

    protected override void OnDisabled()
    {
        _localCache!.OnChallengesUpdated -= RefreshView;
        for (var i = Slots!.ChildCount - 1; i >= 0; i--)
            Destroy(Slots.GetChild(i).GameObject);
    }

    protected override void OnStep()
    {
        if ((untilNextLook -= Clock.RealDelta) > 0)
            return;
        untilNextLook = SecondsBetweenLooks;
        if (!isTold || Manager.GetActiveChallenges().Exists(static challenge => Manager.GetUIStatus(challenge) is var status
            && (status is UIStatus.PENDING_RESPONSE or UIStatus.PENDING_SERVER_RESULT || status == UIStatus.IN_PROGRESS && !Manager.MyTurn(challenge))))
            Manager.SyncChallengesFromServer(isTold || hasFailed ? null : OnSynced);
    }

    protected virtual void ShowEmptiness(int challenges)
    {
    }

    private static void IntroduceOnce()
    {
        var preferences = Locator.Inst.GetRequiredService<IOwnPrefsService>();
        if (preferences.GetInt(_fccFtueKey) != 0)
            return;
        ShowMoreInfo();
        preferences.SetInt(_fccFtueKey, 1);
        preferences.Save();
    }

    private void OnSynced(bool success, string error)
    {
        // An answer to somebody who has asked before is still on its way.
        if (!this.Exists() || success && _localCache!.SyncingToServer())
            return;
        LoadingIndicator.OrNull()?.SetActive(false);
        if (success)
        {
            RefreshView();
            return;
        }
        (isTold, hasFailed) = (false, true);
        HOKU.Error("CoOpChallenge_MainScreen_Controller.HandleOnViewEnabledSyncResponse error in SyncChallengesFromServer, failed with success:, errorMesg:",
            HOKU.Topic.FRIEND_CENTER, success.ToString(), error);
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("error",
            error.Contains("network", StringComparison.OrdinalIgnoreCase) ? "fc_network_error" : "unknown_error_msg_label");
    }

    private void RefreshView()
    {
        if (!this.Exists() || !GameObject.ActiveInHierarchy)
            return;
        isTold = true;
        var challenges = CurChallenges;
        List<IFriendChallengeModel?> entries = [.. SortChallenges(Manager.GetActiveChallenges())];
        if (CanStart && challenges < MaxChallenges)
            entries.Add(null);
        for (var i = Slots!.ChildCount; i < entries.Count; i++)
            Instantiate(CoOpChallengeSlotPrefab!, Slots);
        for (var i = 0; i < Slots.ChildCount; i++)
            if (i < entries.Count)
                Slots.GetChild(i).GameObject.GetComponent<CoOpChallenge_Slot_View>()!.Init(entries[i]);
            else
                Destroy(Slots.GetChild(i).GameObject);
        PostLoadUI!.SetActive(true);
        LoadingIndicator!.SetActive(false);
        ShowEmptiness(challenges);
    }
}

/// <summary>The first layout: a page of the friend centre.</summary>
public class CoOpChallenge_MainScreen_View : CoOpChallengeMainScreen
{
    public GameObject? noFriendsGO;

    protected override bool CanStart => Friends > 0;

    protected override void ShowEmptiness(int challenges) => noFriendsGO!.SetActive(challenges == 0 && Friends == 0);
}

/// <summary>The second layout: a panel over the friend centre, which the back button closes.</summary>
public class CoOpChallenge_MainScreen_View_V2 : CoOpChallengeMainScreen
{
    private const string BackContext = "FullScreenView";
    private const float SecondsToLeave = 0.5f;

    /// <summary>Tells what relays are, while there are none.</summary>
    public GameObject? announcementObj;

    /// <summary>Shows below the first ones.</summary>
    public GameObject? finish;
    public Animator? animator;

    /// <summary>What the panel lies over.</summary>
    public FriendCenterPages? pages;

    private BackButtonGuard? backButton;
    private CoroutineHandle? leaving;

    protected override bool CanStart => true;

    public void Show()
    {
        leaving?.Stop();
        GameObject.SetActive(true);
        animator!.Play("Show");
        pages!.Light(true);
    }

    /// <summary>Wired to the button that closes the panel; the signs that lead to a page call it, too.</summary>
    public void Hide()
    {
        // A second click must not put it off.
        if (!GameObject.ActiveSelf || leaving is { IsDone: false })
            return;
        animator!.Play("Hide");
        pages!.Light(false);
        UpdateMgr.Inst.StartSequence(ref leaving, GameObject, DoLeave());

        IEnumerator DoLeave()
        {
            yield return SecondsToLeave;
            GameObject.SetActive(false);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        backButton ??= new BackButtonGuard(Locator.Inst.GetRequiredService<IHardwareEventUtils>(), BackContext);
        backButton.Listen(() => WayOff.Take(Hide));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        backButton!.StopListening();
    }

    protected override void ShowEmptiness(int challenges)
    {
        announcementObj!.SetActive(challenges == 0);
        finish!.SetActive(challenges > 0);
    }
}
