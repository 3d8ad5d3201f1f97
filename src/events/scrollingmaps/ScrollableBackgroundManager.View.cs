/*
 * Connects the map manager to the view on screen. ShowMainView first settles where the player
 * marker begins and then lets the spawner of the game source open the view, which reaches this
 * class through RegisterMainView. From then on most members only forward to that view or to its
 * scrolling list. With no view they fall back to null, false, no action or an empty coroutine, so
 * callers need not check for one first.
 */
using System.Collections;

namespace GenericScrollableBackground;

/// <summary>The screen, as far as there is one.</summary>
public sealed partial class ScrollableBackgroundManager
{
    /// <summary>
    /// A source may be present with a null spawner, which ShowMainView treats like a missing entry.
    /// </summary>
    private readonly Dictionary<ScrollableBackgroundGameSource, IScrollableBackgroundMainViewSpawner?> viewSpawners = [];
    private IScrollableBackgroundMainView? mainView;

    /// <summary>
    /// The ?. operator tests only for a plain null reference, so the members below rely on OrNull
    /// having been applied here; reading the field directly would skip that.
    /// </summary>
    public IScrollableBackgroundMainView? GetMainViewInstance => mainView.OrNull();

    /// <summary>
    /// Null without a view, and also when the view has no list.
    /// </summary>
    private ScrollingListView? Strip => GetMainViewInstance?.ScrollingListView;

    public void RegisterViewSpawner(ScrollableBackgroundGameSource gameSource, IScrollableBackgroundMainViewSpawner? spawner)
    {
        if (gameSource == ScrollableBackgroundGameSource.Unknown)
            HOKU.Error("Invalid game source set in ScrollableBackgroundMainViewSpawner", LoggingTopic);
        else
            viewSpawners[gameSource] = spawner;
    }

    public void RegisterMainView(IScrollableBackgroundMainView? view) => mainView = view;

    public void ShowMainView(ScrollableBackgroundGameSource gameSource, string themeId, IMainViewShowConfig showConfig, MainViewShowState showState,
        Func<IEnumerator>? onFinishedShowCallback, ShowViewSource source, Action? onLoadedCallback)
    {
        // Must come before the spawner is called, because the spawner receives this same
        // showConfig and would otherwise see the marker at its starting value. If no spawner is
        // found, only the error is logged and neither callback runs.
        InitPlayerMarker(showConfig, showState, source);
        if (viewSpawners.GetValueOrDefault(gameSource) is { } spawner)
            spawner.ShowMainView(themeId, showConfig, onFinishedShowCallback, onLoadedCallback);
        else
            HOKU.Error("ScrollableBackgroundManager unable to ShowMainView, viewSpawner == null", LoggingTopic);
    }

    public bool DoesMainViewExist() => GetMainViewInstance != null;

    public bool IsShowingMainView() => GetMainViewInstance?.IsShowing() == true;

    /// <summary>
    /// IsShowingMainView is true only when there is a view, which is why the field can be read here
    /// without a check.
    /// </summary>
    public bool IsIslandViewStateShowing() => IsShowingMainView() && mainView!.ViewShowConfig is { IsIslandViewState: true };

    public void HideMainView(bool unload, bool hideOnly) => GetMainViewInstance?.Hide(unload, hideOnly);

    public IStripNode? GetPlayerMarkerInitialNode() => GetMainViewInstance?.PlayerMarkerInitialNode;

    public CoroutineHandle? TryClickLevelNode(IStripNode levelNode) => GetMainViewInstance?.LevelNodeClicked(levelNode);

    public IStripNode? TryGetCurrentProgressLevelNode() => GetMainViewInstance?.CurrentProgressNode;

    public void CenterOnPlayerMarker() => GetMainViewInstance?.CenterOnPlayerMarker();

    public void ToggleButtonsInteractable(bool isInteractable) => GetMainViewInstance?.ToggleButtonsInteractable(isInteractable);

    public void CenterOnTarget(RectTransform target) => Strip?.CenterOnTarget(target);

    public void JumpToListItemIndex(int index) => Strip?.JumpToListItemIndex(index);

    public void JumpToDistancePositionX(float posX) => Strip?.JumpToDistancePositionX(posX);

    public void ToggleScrollingEnabled(bool isEnabled) => Strip?.SetScrollRectEnabled(isEnabled);

    public IEnumerator OpenPendingReward() => GetMainViewInstance?.OpenPendingReward() ?? Nothing();

    public IEnumerator OpenCompletionReward() => GetMainViewInstance?.OpenCompletionReward() ?? Nothing();

    public IEnumerator ScrollOverDistance(float posX, float scrollTimeSeconds) => Strip?.ScrollOverDistance(posX, scrollTimeSeconds) ?? Nothing();

    /// <summary>
    /// Falls through to the empty coroutine when there is no view, no marker node or no live
    /// transform. Once a place is found, the view that gave it is expected to have its list.
    /// </summary>
    public IEnumerator ScrollToPlayerMarker(float scrollTimeSeconds) => GetPlayerMarkerInitialNode()?.GetRectTransform() is { } place && place.Exists()
        ? Strip!.ScrollToTarget(place, scrollTimeSeconds)
        : Nothing();

    public IEnumerator DoWaitForCloudsToClose()
    {
        // The instance is read again on each pass, so the wait also ends when the clouds
        // disappear, and ends at once if there were none.
        while (LoadingClouds.Inst is { } clouds && clouds.Exists() && (clouds.IsWaiting || clouds.IsCloudClosing || clouds.IsAnimating))
            yield return null;
    }

    public int GetPlayerMarkerIndex() => GetProgressingLevelIndex();

    /// <summary>
    /// Moves the marker one level at most, and never past the last index. With progress at 5 and
    /// MaxLevels 10, a marker on 3 goes to 4, while one on 5 stays.
    /// </summary>
    public int GetPlayerMarkerTargetIndex(int initialIndex) =>
        initialIndex < GetProgressingLevelIndex() && initialIndex + 1 < Document.MaxLevels ? initialIndex + 1 : initialIndex;

    /// <summary>
    /// Stands in for null, so that whoever runs the result gets a coroutine that finishes without a
    /// single yield.
    /// </summary>
    private static IEnumerator Nothing()
    {
        yield break;
    }

    /// <summary>After a win the marker begins on the level that was won.</summary>
    private void InitPlayerMarker(IMainViewShowConfig showConfig, MainViewShowState showState, ShowViewSource source)
    {
        // A map used as decoration keeps the marker its config was built with.
        if (showState == MainViewShowState.GamePlayDeco)
            return;
        var (previous, current) = (Document.GetPreviousLevelIndex(), GetProgressingLevelIndex());
        // With a previous level of 4 and a current one of 5, a win leads to a marker that starts
        // on 4 and heads for 5; in other cases it starts and ends on 5. After the whole map is won
        // there is no next level to walk to, so that case is left out.
        var comesFromWin = source == ShowViewSource.ResultsScreen && !CompletedAllLevels() && Document.DidPlayerBeatLevelReturningFrom(previous, current);
        showConfig.InitPlayerMarker(comesFromWin ? previous : current, current);
    }
}
