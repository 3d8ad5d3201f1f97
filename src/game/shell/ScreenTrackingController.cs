/// <summary>
/// Knows which screens lie over each other, above the map or the table, and reports each change of the topmost one with the time that the
/// player spent on the last.
/// </summary>
public class ScreenTrackingController(IFirebaseService? firebaseService, ILorvaneAnalyticsV2Service? analyticsService)
{
    /// <summary>
    /// Ordered from bottom to top, with at most one entry per class name, because UIScreenVisible
    /// removes the old entry before it adds the new one.
    /// </summary>
    private readonly List<ScreenTrackingData> uiScreens = [];
    private ScreenTrackingData baseLayer = new("", "", "");
    /// <summary>
    /// The topmost screen as last reported, and with lastNotifiedTime the start of the visit that
    /// the next report measures.
    /// </summary>
    private ScreenTrackingData lastNotified = new("", "", "");
    private double lastNotifiedTime;
    private bool temporarilyDisableNotify;
    /// <summary>
    /// Set when a change was held back. pendingNotifyTopmost adds whether one of the held-back
    /// hides concerned the topmost screen.
    /// </summary>
    private bool pendingNotify;
    private bool pendingNotifyTopmost;

    public static ScreenTrackingController? Instance => Locator.Inst.GetService<ScreenTrackingController>();

    public string LastScreenName => Last.screenName;

    public string LastScreenClassName => Last.screenClassName;

    public string LastScreenCategory => Last.screenCategory;

    private ScreenTrackingData Last => uiScreens.Count > 0 ? uiScreens[^1] : baseLayer;

    public static void TrackUIScreenVisible(string screenName, string screenClassName, string? screenCategory) =>
        Instance?.UIScreenVisible(screenName, screenClassName, string.IsNullOrEmpty(screenCategory) ? "menu" : screenCategory);

    public static void TrackUIScreenHidden(string screenClassName) => Instance?.UIScreenHidden(screenClassName);

    public static void TrackIslandVisible(string islandName, string islandClassName) => TrackBaseLayerFocusChange(islandName, islandClassName, "map");

    public static void TrackBaseLayerFocusChange(string name, string className, string? category) =>
        Instance?.IslandVisible(name, className, string.IsNullOrEmpty(category) ? "map" : category);

    /// <summary>Between one screen and the next, the one below shows for a moment, which is no visit.</summary>
    public static void SkipHideNotifyUntilNextShow() => Instance?.temporarilyDisableNotify = true;

    public static void UndoSkipHideNotify()
    {
        if (Instance is not { temporarilyDisableNotify: true } tracking)
            return;
        // Lifted before the report, which sends all held-back changes as a single one.
        tracking.temporarilyDisableNotify = false;
        if (tracking.pendingNotify)
            tracking.NotifyScreenChanged(tracking.pendingNotifyTopmost);
    }

    public void UIScreenVisible(string screenName, string screenClassName, string screenCategory)
    {
        var place = PlaceOf(screenClassName);
        // A screen that is already on top under the same name is no change. One that lies deeper,
        // or has a new name, is taken out and put on top: with A below B, showing A again gives B,
        // A.
        if (place >= 0 && place == uiScreens.Count - 1 && uiScreens[place].screenName == screenName)
            return;
        if (place >= 0)
            uiScreens.RemoveAt(place);
        uiScreens.Add(new ScreenTrackingData(screenClassName, screenName, screenCategory));
        NotifyScreenChanged(true);
    }

    public void UIScreenHidden(string screenClassName)
    {
        var place = PlaceOf(screenClassName);
        if (place < 0)
            return;
        uiScreens.RemoveAt(place);
        // The count has already dropped by one here. Hiding B from A, B removes place 1 and leaves
        // a count of 1, so B was on top.
        var wasTopmost = place == uiScreens.Count;
        if (!temporarilyDisableNotify)
        {
            NotifyScreenChanged(wasTopmost);
            return;
        }
        pendingNotify = true;
        // Once a topmost hide is waiting, later hides further down must not erase it.
        pendingNotifyTopmost |= wasTopmost;
    }

    public void IslandVisible(string islandName, string islandClassName, string islandCategory)
    {
        if (baseLayer.screenName == islandName && baseLayer.screenClassName == islandClassName)
            return;
        // True when the base layer was the last screen reported, which means the player was
        // looking at it. Its change is then reported even while hides are held back.
        var wasSeen = lastNotified.screenClassName == baseLayer.screenClassName;
        baseLayer = new ScreenTrackingData(islandClassName, islandName, islandCategory);
        if (wasSeen || !temporarilyDisableNotify)
            NotifyScreenChanged(wasSeen);
        else
            pendingNotify = true;
    }

    private int PlaceOf(string screenClassName) => uiScreens.FindIndex(screen => screen.screenClassName == screenClassName);

    private void NotifyScreenChanged(bool topmostScreenChanged)
    {
        // A topmost change settles whatever was held back. For two dialogs in a row after
        // SkipHideNotifyUntilNextShow, hiding the first sets both pending flags, and showing the
        // second clears them and reports one step from first to second. A change further down
        // keeps the wait only if a topmost hide is pending.
        if (pendingNotify && topmostScreenChanged)
            temporarilyDisableNotify = pendingNotify = pendingNotifyTopmost = false;
        else if (pendingNotify)
            pendingNotify = pendingNotifyTopmost;
        // Sent even if the topmost screen is the same, since the path below it has changed.
        firebaseService?.SetCurrentScreen(Path(static screen => screen.screenName), Path(static screen => screen.screenClassName));
        if (!topmostScreenChanged)
            return;
        var now = Clock.RealTime;
        // Must come before lastNotified is replaced, as the event names both the screen left and
        // the one now on top.
        SendNavigationAnalytic(now - lastNotifiedTime);
        (lastNotified, lastNotifiedTime) = (Last, now);
    }

    /// <summary>
    /// Runs from the base layer up to the topmost screen, for example "Island:Shop:Confirm".
    /// </summary>
    private string Path(Func<ScreenTrackingData, string> part) => string.Join(":", uiScreens.Prepend(baseLayer).Select(part));

    /// <summary>Milliseconds are what the rounded seconds leave over, so they may be negative.</summary>
    private void SendNavigationAnalytic(double duration)
    {
        // 2.7 seconds are sent as 3 and -300. Math.Round takes halves to the even number, so 2.5
        // becomes 2 and 500.
        var seconds = Math.Round(duration);
        analyticsService?.SendUIEvent("navigate", lastNotified.screenCategory, LastScreenCategory, lastNotified.screenName.Replace(' ', '_'),
            LastScreenName.Replace(' ', '_'), (int)seconds, (int)Math.Round((duration - seconds) * 1000), attr36: lastNotified.screenClassName,
            attr37: LastScreenClassName);
    }

    public record struct ScreenTrackingData(string screenClassName, string screenName, string screenCategory)
    {
        public override readonly string ToString() => screenName == screenClassName ? screenName : $"{screenName} ({screenClassName})";
    }
}
