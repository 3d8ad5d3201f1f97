/*
 * Runs the button that opens the inbox and shows how many entries wait. OnCreated publishes the
 * instance, then OnFirstStep starts the automatic refresh and tries to show the button. The first
 * TryShow that passes its conditions subscribes UpdateBtnState to the inbox updates, and
 * OnDestroyed ends that subscription.
 */
using System.Globalization;

/// <summary>The way into the inbox, with the number of things that wait there.</summary>
public class InboxHudButtonUIController : UIBaseController
{
    private const int maxNumOnBadgeText = 99;

    public GameObject? newMsgIcon;
    public GameObject? noMsgIcon;
    public GameObject? badgeObj;
    public Label? badgeText;

    [OptionalReference]
    public GameObject? greenArrow;

    private IInstrumentationService? instrumentationService;
    /// <summary>
    /// Lets TryShow be called again and again with one subscription, and tells OnDestroyed whether
    /// there is one to end.
    /// </summary>
    private bool registeredForInboxEvents;

    public static InboxHudButtonUIController? Inst { get; protected set; }

    protected override bool TrackUIScreenAnalytics => false;

    private static InboxManager InboxManager => InboxManager.Inst;

    /// <summary>
    /// Without a manager or island info the level is null, and comparing null with the minimum
    /// gives false, so the inbox counts as locked.
    /// </summary>
    public static bool IsUnlocked =>
        IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum >= InboxCfg.Inst.minLevel;

    /// <summary>
    /// Returns null when no showing is started: the button is already there and staying, neither
    /// home nor club screen is up, the level is too low, or a pregame screen is open.
    /// </summary>
    public CoroutineHandle? TryShow()
    {
        var isHome = Lorvane.Inst.OrNull()?.IsHomeScreenShowing() == true || ClubMainScreenController.IsShowing;
        // One that is just going turns round.
        if (IsShowing() && !IsGoingExit || !isHome || !IsUnlocked || NewUICompatibilityHelper.IsPregameScreenOpen())
            return null;
        EnsureRegisteredForInboxEvents();
        return WaitShow();
    }

    public bool IsShowing() => panel is { ActiveInHierarchy: true } && panel.Exists();

    public void OnClickInboxHudButton()
    {
        UIAnalyticHelper.SendLegacyUIEvent("inbox", "hud_btn_click");
        DisableGreenArrow();
        instrumentationService?.Update("inbox_open");
        InboxUIController.LoadAndCall(static inbox => inbox.OrNull()?.Show(), false, true);
    }

    public void EnableGreenArrow() => greenArrow.OrNull()?.SetActive(true);

    public void DisableGreenArrow() => greenArrow.OrNull()?.SetActive(false);

    public void UpdateBtnState()
    {
        if (!this.Exists())
            return;
        var total = InboxManager.TotalCount;
        newMsgIcon.OrNull()?.SetActive(total > 0);
        noMsgIcon.OrNull()?.SetActive(total < 1);
        badgeObj.OrNull()?.SetActive(total > 0);
        SetBadgeText(total);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
        instrumentationService = Locator.Inst.GetService<IInstrumentationService>();
    }

    protected override void OnFirstStep()
    {
        // The refresh starts even if TryShow then declines, so it does not depend on the button
        // being visible.
        InboxManager.StartAutoRefresh();
        TryShow();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (registeredForInboxEvents)
            InboxManager.OnInboxUpdated -= UpdateBtnState;
        // A newer button may have taken the place already, and the old one must not clear it.
        if (Inst == this)
            Inst = null;
    }

    private void EnsureRegisteredForInboxEvents()
    {
        if (registeredForInboxEvents)
            return;
        registeredForInboxEvents = true;
        InboxManager.OnInboxUpdated += UpdateBtnState;
        // The event tells only of later updates, so the present count is drawn here.
        UpdateBtnState();
    }

    /// <summary>
    /// 99 is shown as "99", and 100 as "99+".
    /// </summary>
    private void SetBadgeText(int totalCount) => badgeText.OrNull()?.Text = totalCount > maxNumOnBadgeText
        ? string.Format(CultureInfo.InvariantCulture, "{0}+", maxNumOnBadgeText)
        : totalCount.ToString(CultureInfo.InvariantCulture);
}
