/*
 * Gives callers one entry point to a scrolling event map: its settings, the player's progress, its
 * rewards and the view that draws it. InitBackgroundData comes first, since progress and collected
 * rewards are read from the record of the event it names. A spawner is registered for a game
 * source, ShowMainView hands over to it, and the view is made known through RegisterMainView. The
 * calls that scroll, center or toggle go on to that view and do nothing without one.
 */
using System.Collections;

namespace GenericScrollableBackground;

/// <summary>The map of the event that runs on one: what stands where, how far the player has come, and the screen.</summary>
public interface IScrollableBackgroundManager : IProgressionRideManager
{
    bool IsBackgroundDataInit { get; }

    IScrollableBackgroundData? ScrollableBackgroundData { get; }

    HOKU.Topic LoggingTopic { get; }

    GameStateMachine.State GameState { get; }

    ScrollableBackgroundGameSource GameSource { get; }

    LorvaneActiveGameInfo.LorvaneGameType GameType { get; }

    string GameKey { get; }

    /// <summary>Before anything else: the map of this event is meant from now on.</summary>
    void InitBackgroundData(IScrollableBackgroundData? scrollableBackgroundData);

    /// <summary>
    /// False can mean not loaded yet as well as unknown, so a caller may have to ask again.
    /// </summary>
    bool IsThemeLoaded(ScrollableBackgroundGameSource source, string themeId);

    void RegisterViewSpawner(ScrollableBackgroundGameSource gameSource, IScrollableBackgroundMainViewSpawner? spawner);

    void RegisterMainView(IScrollableBackgroundMainView? view);

    IScrollableBackgroundMainView? GetMainViewInstance { get; }

    void ShowMainView(ScrollableBackgroundGameSource gameSource, string themeId, IMainViewShowConfig showConfig, MainViewShowState showState,
        Func<IEnumerator>? onFinishedShowCallback, ShowViewSource source, Action? onLoadedCallback);

    bool DoesMainViewExist();

    bool IsShowingMainView();

    bool IsIslandViewStateShowing();

    void HideMainView(bool unload, bool hideOnly);

    IStripNode? GetPlayerMarkerInitialNode();

    CoroutineHandle? TryClickLevelNode(IStripNode levelNode);

    IStripNode? TryGetCurrentProgressLevelNode();

    void CenterOnTarget(RectTransform target);

    void JumpToListItemIndex(int index);

    void JumpToDistancePositionX(float posX);

    /// <summary>
    /// Without a view this is an empty coroutine and not null, so a caller can wait for it
    /// unchecked.
    /// </summary>
    IEnumerator ScrollOverDistance(float posX, float scrollTimeSeconds);

    IEnumerator ScrollToPlayerMarker(float scrollTimeSeconds);

    IEnumerator DoWaitForCloudsToClose();

    void CenterOnPlayerMarker();

    void ToggleScrollingEnabled(bool isEnabled);

    void ToggleButtonsInteractable(bool isInteractable);

    int GetPlayerMarkerIndex();

    int GetPlayerMarkerTargetIndex(int initialIndex);

    void ShowEventEndedAlert(bool shouldExitMainView);

    /// <summary>
    /// Also true while no map is set.
    /// </summary>
    bool IsExpired();

    bool IsEventExpiredAndShouldShowEventEndedAlert();

    int GetProgressingLevelIndex();

    bool HasCompletedLevel(int levelIndex);

    /// <summary>
    /// Answered from the progress that InitBackgroundData read, unlike HasCompletedLevel, which
    /// asks the event's record each time.
    /// </summary>
    LevelStatusData GetLevelStatusData(int levelNodeIndex);

    bool CompletedAllLevels();

    TrackAndLevel GetTrackAndLevel(int levelIndex);

    ISceneryObjectData? GetSceneryObject(int depth, int sceneryObjectIndex);

    /// <summary>
    /// Null, with an error logged, when nothing is configured to show the reward.
    /// </summary>
    IRewardObjectData? TryGetRewardObject(string rwPrefixedRewardId);

    IRewardObjectData? GetRewardObjectForChest(string chestSubType);

    IEnumerator OpenPendingReward();

    IEnumerator OpenCompletionReward();

    IPlacedRewardConfig? GetPlacedRewardConfig(int afterLevelIndex);

    void ReportRewardCollected(int rewardIndex);

    void ReportCompletionRewardCollected();

    bool IsReadyToReportRewardCollected(int rewardIndex);

    bool IsRewardAlreadyCollected(int rewardIndex);

    bool IsCompletionRewardAlreadyCollected();
}
