/// <summary>
/// Celebrates a finished island with its name, picture and star count. The spawner asks the config
/// whether to celebrate and, if so, starts the sequence that loads the view. The view makes its
/// controller, which listens to the back button and sends the show and close reports through the
/// analytics service. The island is looked up anew at the start of each show, from the last
/// finished level.
/// </summary>
public interface IIslandCompleteCelebrationView : IIslandCelebrationView;

public interface IIslandCompleteCelebrationAnalytics
{
    void SendShowEvent();

    void SendCloseEvent();
}

public class IslandCompleteCelebrationAnalytics : IIslandCompleteCelebrationAnalytics
{
    private const string UI_NAME = "celebration_island_complete";

    public void SendShowEvent() => UIAnalyticHelper.SendLegacyUIEvent(UI_NAME, "show");

    public void SendCloseEvent() => UIAnalyticHelper.SendLegacyUIEvent(UI_NAME, "close");
}

/// <summary>The last level of an island is won.</summary>
[CanUnloadPrefabInstance]
public class IslandCompleteCelebrationView : IslandCelebrationView, IIslandCompleteCelebrationView
{
    private const int StarsOfLevel = 3;

    public static IslandCompleteCelebrationView? Inst => Sole<IslandCompleteCelebrationView>.Inst;

    public Label? islandNameText;
    public Label? starCountText;
    public Image? islandImage;

    public static void LoadAndCall(Action<IslandCompleteCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        Sole<IslandCompleteCelebrationView>.Use(action, callOnFailure, activityIndicator);

    protected override IslandCelebrationController NewController() => new IslandCompleteCelebrationController(this,
        Services.Of<IUiFullScreenManager>(), HardwareEventUtils, Services.Of<IIslandCompleteCelebrationAnalytics>());

    protected override void OnCreated()
    {
        // If the claim fails the base setup is skipped, so this instance gets no controller and no
        // exit handler.
        if (!Sole<IslandCompleteCelebrationView>.Claim(this))
            return;
        base.OnCreated();
    }

    protected override void OnDidStartShow()
    {
        // Music, back button and show report come first, so the early return below costs only the
        // texts and the picture.
        base.OnDidStartShow();
        // The island is that of the level just finished, which needn't be the one the player is
        // looking at. The current controller's island is used only if no level or no island is
        // found.
        var won = Services.Of<ILorvaneLastGameInfo>().GetLastTrackAndLevelFinished() is { } last
            ? IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(last.trackId, last.level, true)
            : null;
        if ((won ?? IslandController.CurrentController.OrNull()?.IslandInfo) is not { } island)
            return;
        islandNameText.OrNull()?.Text = string.Format(Text.Inst.TranslateIfContains("island_complete_title"), island.islandName);
        islandImage.OrNull()?.Sprite = island.islandSprite;
        // Both end levels count, hence the + 1: levels 11 to 20 are 10 levels with 30 stars, so 24
        // gold stars read 24/30.
        starCountText.OrNull()?.Text = $"{island.GoldStarCount}/{(island.endLevelNum - island.startLevelNum + 1) * StarsOfLevel}";
    }
}

public class IslandCompleteCelebrationController(IIslandCompleteCelebrationView view, IUiFullScreenManager uiPerformanceManager,
    IHardwareEventUtils hardwareUtils, IIslandCompleteCelebrationAnalytics _analytics)
    : IslandCelebrationController(view, BACK_EVENT_CONTEXT, uiPerformanceManager, hardwareUtils)
{
    public const string BACK_EVENT_CONTEXT = "island_complete_celebration";

    protected override void SendShowEvent() => _analytics.SendShowEvent();

    protected override void SendCloseEvent() => _analytics.SendCloseEvent();
}

public class IslandCompleteCelebrationSpawner(CelebrationFeatureConfigWrapper _configWrapper, IUpdateMgrService updateMgr)
    : IslandCelebrationSpawner<IslandCompleteCelebrationView>(updateMgr)
{
    /// <summary>Null where nothing is celebrated.</summary>
    public CoroutineHandle? ShowIslandCompleteCelebrationView() =>
        _configWrapper.IsFirstTimeIslandClearCelebrationActive() ? StartShowing(null) : null;

    /// <summary>
    /// The base knows only the type T and not the view's static loader, so it reaches the loader
    /// through this override.
    /// </summary>
    protected override void LoadAndCall(Action<IslandCompleteCelebrationView?> action, bool callOnFailure, bool activityIndicator) =>
        IslandCompleteCelebrationView.LoadAndCall(action, callOnFailure, activityIndicator);
}
