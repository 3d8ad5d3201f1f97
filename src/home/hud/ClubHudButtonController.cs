/// <summary>The button that leads to the player's club, or to the clubs that he could join.</summary>
public partial class ClubHudButtonController : UIBaseController
{
    private const string EverClickedKey = "ClubHudButtonClicked";
    private const string ShownKey = nameof(EverShownFeatureUnlockedDialog);

    [OptionalReference]
    public GameObject? arrowGo;

    /// <summary>Highlighted while the introduction of the clubs is due.</summary>
    public GameObject[] ftueHighlightObjects = [];

    private KnownClub club = null!;
    private bool inboxReady;
    private LayoutElement? layout;

    public static ClubHudButtonController? Inst { get; private set; }

    public static bool EverClicked
    {
        get => Notes.GetInt(EverClickedKey) != 0;
        set => Notes.SetInt(EverClickedKey, value ? 1 : 0);
    }

    public static bool EverShownFeatureUnlockedDialog
    {
        get => Notes.GetInt(ShownKey) != 0;
        set => Notes.SetInt(ShownKey, value ? 1 : 0);
    }

    protected override bool TrackUIScreenAnalytics => false;

    private static IOwnPrefsService Notes => Services.Of<IOwnPrefsService>();

    public static void LoadAndCall(PrefabInstance placeholder, Action<ClubHudButtonController?> action, bool callOnFailure, bool activityIndicator) =>
        PrefabInstance.InstantiatePrefabInstance(placeholder, typeof(ClubHudButtonController), static () => Inst.Exists(), () =>
        {
            action(Inst.OrNull());
            if (Inst.Exists() && placeholder.Exists() && placeholder.GetComponent<LayoutElement>() is { } place)
                Inst.CacheLayoutElement(place);
        }, callOnFailure, activityIndicator);

    /// <summary>Who has a club keeps it, whatever his level.</summary>
    public static bool CheckClubLevelLimit() =>
        IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum >= ClubsCfg.Inst?.LevelRequiredToHaveClubFeature
        || ClubsOperationManager.Inst.GetMyCachedClubIdWithoutNetworkCall() != null;

    public static void ShowClubLevelLimitDialog() => Alert("club_house_level_req_title_label",
        string.Format(Text.Inst.TranslateIfContains("club_house_level_req_msg_label"), (ClubsCfg.Inst?.LevelRequiredToHaveClubFeature ?? 1) - 1));

    public void CacheLayoutElement(LayoutElement element) => layout = element;

    /// <summary>The message about a club is out of date; the next click asks the server.</summary>
    public void ForgetClub() => club.Forget();

    public bool IsCurClubNull() => club.Club == null;

    public CoroutineHandle? TryShow()
    {
        var cannotShow = NewUICompatibilityHelper.IsPregameScreenOpen() || ClubPerkIslandUIController.IsShowing
            || !Services.Of<IBarrierService>().AfterBarrier || ClubsCfg.Inst is not { useClubEntryV2LiveOpsSet: true }
            || UnlockFtueConfig.Inst is not { IsActive: true } && !CheckClubLevelLimit()
            || Lorvane.Inst.OrNull()?.IsHomeScreenShowing() != true;
        return cannotShow ? null : WaitShow();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
        club = new KnownClub();
        InboxManager.Inst.OnInboxUpdated += OnInboxUpdated;
        SwitchLayout(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        club.Dispose();
        InboxManager.Inst.OnInboxUpdated -= OnInboxUpdated;
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        if (BottomHudController.Inst.Exists())
            BottomHudController.ProcessBadgeHighlight(ftueHighlightObjects, !BottomHudFtueUIController.ShowShowHudFtue(FtueType.FTUE_CLUBS));
        SwitchLayout(true);
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        SwitchLayout(false);
    }

    private static CoroutineHandle? Alert(string title, string body, Action? callback = null) =>
        Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert(title, body, "OK", callback);

    private void SwitchLayout(bool on) => layout.OrNull()?.Enabled = on;

    private void OnInboxUpdated() => inboxReady = true;
}
