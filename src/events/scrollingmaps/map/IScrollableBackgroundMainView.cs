using System.Collections;

namespace GenericScrollableBackground;

/// <summary>The screen of an event's map.</summary>
public interface IScrollableBackgroundMainView : IFullScreenView, IStripScreen
{
    ScrollingListView ScrollingListView { get; }

    IMainViewShowConfig? ViewShowConfig { get; }

    IStripNode? PlayerMarkerInitialNode { get; }

    IStripNode? PlayerMarkerTargetNode { get; }

    IStripNode? CurrentProgressNode { get; }

    bool IsShowing();

    event Action? ViewExited;

    void UnloadAssets();

    /// <param name="hideOnly">The game stays on this map, as it only goes behind something else.</param>
    void Hide(bool unloadPrefabInstance, bool hideOnly);

    void SetPendingRewardNode(IScrollableBackgroundRewardNode rewardNode);

    void SetPendingCompletionNode(IScrollableBackgroundCompletionNode completionNode);

    CoroutineHandle? RewardNodeClicked(IScrollableBackgroundRewardNode rewardNode, bool yieldUntilShow, bool yieldUntilHide);

    CoroutineHandle? CompletionNodeClicked(IScrollableBackgroundCompletionNode completionNode, bool yieldUntilShow, bool yieldUntilHide);

    void CenterOnPlayerMarker();

    void SetCharacterVisibility(bool isVisible);

    IEnumerator OpenPendingReward();

    IEnumerator OpenCompletionReward();

    void ToggleButtonsInteractable(bool isInteractable);
}

/// <summary>Stands in the scene and opens the map of one event in its theme.</summary>
public interface IScrollableBackgroundMainViewSpawner
{
    void ShowMainView(string themeId, IMainViewShowConfig mainViewShowConfig, Func<IEnumerator>? onFinishedShowCallBack, Action? onLoadedCallback);
}
