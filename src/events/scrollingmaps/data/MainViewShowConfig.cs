/*
 * Holds the choices for one opening of a map: what is visible, whether clouds and campaigns come
 * up, where the marker stands and whether a level starts right after. The constructor derives the
 * flags from the show state and two facts about the caller. Afterwards only the marker, the
 * map-load campaigns and the level-start request can change.
 */
namespace GenericScrollableBackground;

public interface IMainViewShowConfig
{
    bool ShowUI { get; }

    bool ShowLevelPath { get; }

    bool ShowCharacter { get; }

    bool ShouldUpdatePreviousState { get; }

    bool ShouldEnableRaycaster { get; }

    /// <summary>The map is there to be played on.</summary>
    bool IsIslandViewState { get; }

    bool ShouldShowLoadingClouds { get; }

    bool ShouldShowMapLoadDips { get; set; }

    bool ShouldShowAfterLevelDips { get; }

    bool ShouldStartFromRightSideScrollRect { get; }

    IMoveableLevelMarker? PlayerLevelMarker { get; }

    bool ShouldLoadLevelOnFinishedShow { get; }

    MainViewShowState ShowState { get; }

    void InitPlayerMarker(int initialLevelIndex, int targetLevelIndex);

    /// <summary>The next level was tapped while the map still opened.</summary>
    void LoadLevelOnFinishedShow();

    void LevelLoaded();
}

/// <summary>How a map opens this time.</summary>
public sealed class MainViewShowConfig : IMainViewShowConfig
{
    public MainViewShowConfig(MainViewShowState showState, bool fromResultsScreen, bool startOnFarRight)
    {
        // Set first, because IsIslandViewState, used further down, is computed from it.
        ShowState = showState;
        // Only a starting value, so that there is a marker even if InitPlayerMarker is not called.
        PlayerLevelMarker = new MoveableLevelMarker(0, 0);
        // An undefined state is logged but not refused. It gets the flags of a normal opening,
        // except that IsIslandViewState stays false.
        if (!Enum.IsDefined(showState))
            HOKU.Error("MainViewSettings does not support showState", HOKU.Topic.SCROLLABLE_BACKGROUND, $"{showState}");
        ShouldShowLoadingClouds = showState != MainViewShowState.Idle_No_Loading_Cloud;
        // Decoration behind a game keeps the remaining flags at false, yet still has loading
        // clouds, as that flag was set just above.
        if (showState == MainViewShowState.GamePlayDeco)
            return;
        ShowUI = ShowLevelPath = ShowCharacter = ShouldUpdatePreviousState = ShouldEnableRaycaster = true;
        ShouldStartFromRightSideScrollRect = startOnFarRight && IsIslandViewState;
        ShouldLoadLevelOnFinishedShow = showState == MainViewShowState.StartTargetLevel;
        // False in one case only: a level is to start directly and the player comes from the
        // results screen. A plain Default_Idle opening from there has both this and the
        // after-level campaigns.
        ShouldShowMapLoadDips = !ShouldLoadLevelOnFinishedShow || !fromResultsScreen;
        // Openings without loading clouds have no after-level campaigns, even from the results
        // screen.
        ShouldShowAfterLevelDips = fromResultsScreen && ShouldShowLoadingClouds;
    }

    public bool ShowUI { get; }

    public bool ShouldShowMapLoadDips { get; set; }

    public bool ShouldShowAfterLevelDips { get; }

    public bool ShouldStartFromRightSideScrollRect { get; }

    public bool ShowLevelPath { get; }

    public bool ShowCharacter { get; }

    public bool ShouldUpdatePreviousState { get; }

    public bool ShouldEnableRaycaster { get; }

    public bool ShouldShowLoadingClouds { get; }

    public IMoveableLevelMarker? PlayerLevelMarker { get; private set; }

    public bool ShouldLoadLevelOnFinishedShow { get; private set; }

    public MainViewShowState ShowState { get; }

    public bool IsIslandViewState =>
        ShowState is MainViewShowState.Default_Idle or MainViewShowState.Idle_No_Loading_Cloud or MainViewShowState.StartTargetLevel;

    public void InitPlayerMarker(int initialLevelIndex, int targetLevelIndex) =>
        PlayerLevelMarker = new MoveableLevelMarker(initialLevelIndex, targetLevelIndex);

    /// <summary>
    /// Changes this flag alone; the campaign flags keep what the constructor worked out.
    /// </summary>
    public void LoadLevelOnFinishedShow() => ShouldLoadLevelOnFinishedShow = true;

    /// <summary>
    /// Clears the request once it is met, so that the same config does not start the level again.
    /// </summary>
    public void LevelLoaded() => ShouldLoadLevelOnFinishedShow = false;
}
