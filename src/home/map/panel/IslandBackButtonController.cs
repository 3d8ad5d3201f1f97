/*
 * Runs the map's button to the island selector and the prompt for leaving the game.
 * ExitToIslandSelector checks feature access and the current island, then either opens the
 * selector or shows a message to keep playing. The selector arrives through a callback, and a
 * sequence on this object waits for it. The first living instance holds Inst until it is
 * destroyed; one created meanwhile leaves Inst alone.
 */
using System.Collections;
using IslandSelectorShowConfig = IslandSelectorController.IslandSelectorShowConfig;

/// <summary>The button that leads from an island to the choice of islands, and what Back does on the map.</summary>
public partial class IslandBackButtonController : UIBaseController
{
    /// <summary>Shows while an island is open on which the player hasn't played yet.</summary>
    [OptionalReference]
    public GameObject? notifyBadgeGO;

    /// <summary>
    /// Set only on the instance that becomes Inst, and may be missing, so its use is null-checked.
    /// </summary>
    private IInstrumentationService? instrumentationService;
    /// <summary>
    /// True from opening the quit dialog until its callback runs.
    /// </summary>
    private bool quitDialogShowing;

    public static IslandBackButtonController? Inst { get; protected set; }

    public bool CanShow => LorvanePreGame.Inst.OrNull()?.IsShowing() != true && !ClubMainScreenController.IsShowing;

    protected override bool TrackUIScreenAnalytics => false;

    public void TryShow()
    {
        if (CanShow)
            Show();
    }

    public void ShowExitGamePopup() => WayOff.Take(AskToQuit);

    public void ExitToIslandSelector()
    {
        // Both the feature check and the island check must pass; failing either one leads to the
        // dialog.
        if (Services.Of<IForcedUpgradeAccessCheck>().CanAccessFeature("hud_islands") && IsNotTrackSevenIsland())
        {
            // Who has found the way himself needs no lesson about it.
            Services.Of<IFtueDataMgr>().FinishFtue("ISLANDS");
            ShowIslandSelector(new IslandSelectorShowConfig());
        }
        else
            ShowKeepPlayingDialog();
    }

    public void ShowIslandSelectorWithNoCloseButton() => ShowIslandSelector(new IslandSelectorShowConfig { showExitbutton = false });

    public void ShowIslandSelector(IslandSelectorShowConfig config)
    {
        // Checked here as well, because callers such as ShowIslandSelectorWithNoCloseButton come
        // without the check in ExitToIslandSelector. On an onboarding island the call ends
        // silently.
        if (IsNotTrackSevenIsland())
            UpdateMgr.Inst.StartSequence(GameObject, DoShowIslandSelector(config));
    }

    public void ShowKeepPlayingDialog()
    {
        var dialogs = Services.Of<IGenericDialogManager>();
        if (dialogs.IsViewAvailable)
            dialogs.Alert("", IsTrackSevenIsland() ? "island_keep_playing_msg" : "keep_playing_to_unlock");
    }

    /// <summary>The onboarding's islands have to be finished first.</summary>
    public static bool IsTrackSevenIsland() =>
        IslandController.CurrentController is { trackID: PlayfieldDataDB.ONBOARDING_TRACK_ID } island && island.Exists();

    /// <summary>
    /// Not simply the opposite of IsTrackSevenIsland: with no current island both can be false, and
    /// this one is true only while the end of the world's island view is showing.
    /// </summary>
    public static bool IsNotTrackSevenIsland() => IslandController.CurrentController.Exists()
        ? !IsTrackSevenIsland()
        : Services.Of<IEndOfWorldManager>().IsIslandViewStateShowing();

    protected override void OnCreated()
    {
        if (Inst.Exists())
        {
            Log.Warning("There is already an instance of IslandBackButtonController!", this);
            return;
        }
        Inst = this;
        instrumentationService = Locator.Inst.GetService<IInstrumentationService>();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        // Worked out as the button starts to show, so the badge doesn't follow changes while it
        // stays visible.
        notifyBadgeGO.OrNull()?.SetActive(HasNewIsland());
    }

    /// <summary>Asks once, however often Back is pressed.</summary>
    private void AskToQuit()
    {
        // The availability check must come before the flag is set; otherwise a prompt that never
        // opened would leave the flag true and block later ones.
        if (quitDialogShowing || !Services.Of<IGenericDialogManager>().IsViewAvailable)
            return;
        quitDialogShowing = true;
        QuitGame.QuitGameDialog(() => quitDialogShowing = false);
    }

    /// <summary>
    /// One match is enough. The current island and those on other tracks don't count, and
    /// completing an island's start level removes it even if its unlock animation was never shown.
    /// </summary>
    private static bool HasNewIsland() =>
        IslandController.CurrentController.OrNull() is { } here && IslandManager.Inst.OrNull() is { } islands
        && Array.Exists(islands.islandInfos, island => island.trackID == here.trackID && island.islandID != here.islandID
            && island is { IsUnlocked: true, IsUnlockedAnimationShowed: false } && !island.IsLevelCompleted(island.startLevelNum));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Only the registered instance clears the reference, so destroying a duplicate leaves the
        // first one in place.
        if (Inst == this)
            Inst = null;
    }

    private IEnumerator DoShowIslandSelector(IslandSelectorShowConfig config)
    {
        instrumentationService?.Update("island_selector");
        var isOver = false;
        IslandSelectorController.LoadAndCall(selector =>
        {
            selector.OrNull()?.TryShow(config);
            // Set even when no selector was delivered, so the loop below still ends.
            isOver = true;
        }, true, true);
        while (!isOver)
            yield return null;
    }
}
