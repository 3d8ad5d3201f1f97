/*
 * Records how far a player got on an event map and keeps it in step with the server. Level results
 * live twice: progressData is the stored side, Progress the working copy that the game reads and
 * changes. A change to the working copy raises its event, and OnCachedProgressChanged puts a fresh
 * clone into progressData and announces it. When server data has come in,
 * HandleOnSyncServerDataComplete merges the other way. KeepWorkingCopy sets up the copy and both
 * handlers, so it must run before Progress is used.
 */
namespace GenericScrollableBackground;

/// <summary>What the server keeps of a player on the map of an event.</summary>
public interface IScrollableBackgroundSyncNamespace
{
    void Flush();

    /// <summary>The level that comes next. It stays on the last one.</summary>
    int CurrentLevelNode { get; }

    int MaxCompletedLevelIndex { get; }

    int LastNodeRewardCollected { get; }

    int MaxLevels { get; }

    bool CollectedCompletionReward { get; }

    bool HasSeenEventEndedAlert { get; }

    IScrollableBackgroundProgressSyncData Progress { get; }

    ScrollableBackgroundLevelStatusData[] GetLevelStatusDatas();

    int GetPreviousLevelIndex();

    bool IsValidLevelIndex(int levelIndex);

    void ResetEventData(bool resetProgress);

    void ReportSeenEventEndedAlert();

    LevelStatusData GetLevelStatusData(int levelIndex);

    bool CompletedAllLevels();

    bool HasCompletedAllLevelsAndCollectedFinalReward();

    void ReportLevelStarted(int levelIndex);

    void ReportLevelPlayed(int levelIndex, bool completed, bool speeded, bool streaked, bool flush);

    bool DidPlayerBeatLevelReturningFrom(int previousLevelIndex, int currentLevelIndex);

    bool DidPlayerBeatLevel(int levelIndex);

    bool DidPlayerLoseLevel(int levelIndex);

    void ReportRewardCollected(int rewardIndex);

    void ReportCompletionRewardCollected();

    /// <summary>Rewards are paid in their order.</summary>
    bool IsReadyToReportRewardCollected(int rewardIndex);
}

public static class IScrollableBackgroundSyncNamespaceExtensions
{
    /// <summary>
    /// One number stands for all rewards up to it: with 2 as the last, 0, 1 and 2 count as
    /// collected and 3 doesn't.
    /// </summary>
    public static bool IsRewardAlreadyCollected(this IScrollableBackgroundSyncNamespace sync, int rewardIndex) =>
        sync.LastNodeRewardCollected >= rewardIndex;

    public static bool IsCompletionRewardAlreadyCollected(this IScrollableBackgroundSyncNamespace sync) => sync.CollectedCompletionReward;
}

/// <inheritdoc cref="IScrollableBackgroundSyncNamespace"/>
public abstract class ScrollableBackgroundSyncNamespace : SyncDataPlayerNamespace, IScrollableBackgroundSyncNamespace
{
    /// <summary>
    /// Also stands for no reward collected yet. Being one below the first index, it makes reward 0
    /// the next in line.
    /// </summary>
    public const int INVALID_LEVEL_INDEX = -1;

    public SyncPrimitiveData<int> maxLevels = new();
    public SyncPrimitiveData<int> currentLevelNode = new();
    public SyncPrimitiveData<int> lastNodeRewardCollected = new();
    public SyncPrimitiveData<int> maxCompletedLevelIndex = new();
    public SyncPrimitiveData<bool> collectedCompletionReward = new();
    public SyncPrimitiveData<bool> hasSeenEventEndedAlert = new();

    /// <summary>What is stored, posted, and overwritten by the server. The game works on a copy and joins both.</summary>
    public ScrollableBackgroundProgressSyncData progressData = new();

    /// <summary>
    /// Null until KeepWorkingCopy has run.
    /// </summary>
    private IScrollableBackgroundProgressSyncData? cachedProgress;

    public int CurrentLevelNode => currentLevelNode.Data;

    public int MaxCompletedLevelIndex => maxCompletedLevelIndex.Data;

    public int LastNodeRewardCollected => lastNodeRewardCollected.Data;

    public int MaxLevels => maxLevels.Data;

    public bool CollectedCompletionReward => collectedCompletionReward.Data;

    public bool HasSeenEventEndedAlert => hasSeenEventEndedAlert.Data;

    public IScrollableBackgroundProgressSyncData Progress => cachedProgress!;

    public ScrollableBackgroundLevelStatusData[] GetLevelStatusDatas() => Progress.GetAllScrollableBackgroundLevelStatusData();

    /// <summary>
    /// Node 3 gives 2; node 0 has none before it and gives -1.
    /// </summary>
    public int GetPreviousLevelIndex() => CurrentLevelNode < 1 ? INVALID_LEVEL_INDEX : CurrentLevelNode - 1;

    /// <summary>
    /// Checks the lower bound; MaxLevels isn't looked at.
    /// </summary>
    public bool IsValidLevelIndex(int levelIndex) => levelIndex >= 0;

    public virtual void ResetEventData(bool resetProgress)
    {
        // Raises the change event, so progressData is emptied along with the working copy.
        Progress.Clear(resetProgress);
        (maxLevels.Data, currentLevelNode.Data) = (0, 0);
        (lastNodeRewardCollected.Data, maxCompletedLevelIndex.Data) = (INVALID_LEVEL_INDEX, INVALID_LEVEL_INDEX);
        (collectedCompletionReward.Data, hasSeenEventEndedAlert.Data) = (false, false);
        Flush();
    }

    public void ReportSeenEventEndedAlert() => Mark(hasSeenEventEndedAlert);

    public LevelStatusData GetLevelStatusData(int levelIndex) =>
        Progress.GetScrollableBackgroundLevelStatusData(levelIndex).GetAsLevelStatusData();

    /// <summary>
    /// Looks at the last level alone: with 10 levels, index 9. Without a level count the answer is
    /// no.
    /// </summary>
    public virtual bool CompletedAllLevels() => MaxLevels > 0 && DidPlayerBeatLevel(MaxLevels - 1);

    public bool HasCompletedAllLevelsAndCollectedFinalReward() => CompletedAllLevels() && CollectedCompletionReward;

    public void ReportLevelStarted(int levelIndex)
    {
        // The record is a copy, so the new count takes effect with UpdateLevelStatusProgress.
        var level = Progress.GetScrollableBackgroundLevelStatusData(levelIndex);
        level.TimesStarted++;
        Progress.UpdateLevelStatusProgress(level);
    }

    public void ReportLevelPlayed(int levelIndex, bool completed, bool speeded, bool streaked, bool flush)
    {
        var level = Progress.GetScrollableBackgroundLevelStatusData(levelIndex);
        level.TimesPlayed++;
        level.TimesFailed += completed ? 0 : 1;
        // The flags are joined with or, so what was once earned survives a weaker replay.
        level.Completed |= completed;
        level.Speeded |= speeded;
        level.Streaked |= streaked;
        if (completed)
        {
            if (levelIndex == CurrentLevelNode)
                maxCompletedLevelIndex.Data = levelIndex;
            IncrementCurrentLevel();
        }
        // Renews progressData through the change event, so it has to come before the flush.
        Progress.UpdateLevelStatusProgress(level);
        if (flush)
            Flush();
    }

    /// <summary>
    /// With all levels won the answer is yes, whatever the indices. Otherwise the previous level
    /// must be won and the current one must not stand as lost: level 2 won, but level 3 failed and
    /// not yet won, gives no.
    /// </summary>
    public bool DidPlayerBeatLevelReturningFrom(int previousLevelIndex, int currentLevelIndex) => CompletedAllLevels()
        || previousLevelIndex != INVALID_LEVEL_INDEX && !DidPlayerLoseLevel(currentLevelIndex) && DidPlayerBeatLevel(previousLevelIndex);

    public bool DidPlayerBeatLevel(int levelIndex) => Progress.GetScrollableBackgroundLevelStatusData(levelIndex).Completed;

    /// <summary>
    /// A level won after 2 failures isn't lost, nor is one that was never played, whose fresh
    /// record has no failures.
    /// </summary>
    public bool DidPlayerLoseLevel(int levelIndex) =>
        Progress.GetScrollableBackgroundLevelStatusData(levelIndex) is { Completed: false, TimesFailed: > 0 };

    public void ReportRewardCollected(int rewardIndex)
    {
        // A repeated or late report neither lowers the number nor flushes. A jump from 1 to 4
        // would mark 2 and 3 as collected, too, which callers can rule out with
        // IsReadyToReportRewardCollected.
        if (rewardIndex <= LastNodeRewardCollected)
            return;
        lastNodeRewardCollected.Data = rewardIndex;
        Flush();
    }

    public void ReportCompletionRewardCollected() => Mark(collectedCompletionReward);

    public bool IsReadyToReportRewardCollected(int rewardIndex) => rewardIndex == LastNodeRewardCollected + 1;

    public override void ClearData()
    {
        // Comes before the working copy is made, so that the copy starts from what this leaves in
        // progressData.
        base.ClearData();
        KeepWorkingCopy();
    }

    protected void KeepWorkingCopy()
    {
        // The old copy has to be let go, or its changes would still trigger a write to
        // progressData.
        if (cachedProgress != null)
            cachedProgress.OnProgressDataChanged -= OnCachedProgressChanged;
        cachedProgress = progressData.GetLevelSyncDataClone();
        cachedProgress.OnProgressDataChanged += OnCachedProgressChanged;
        // Removing before adding keeps the handler subscribed once, however often this runs.
        onSyncServerDataComplete -= HandleOnSyncServerDataComplete;
        onSyncServerDataComplete += HandleOnSyncServerDataComplete;
    }

    private void IncrementCurrentLevel()
    {
        // With 10 levels the node stops at 9, and without a level count it doesn't move.
        if (CurrentLevelNode + 1 < MaxLevels)
            currentLevelNode.Data++;
    }

    private void Mark(SyncPrimitiveData<bool> flag)
    {
        // A flag that is already set costs no second flush.
        if (flag.Data)
            return;
        flag.Data = true;
        Flush();
    }

    private void OnCachedProgressChanged()
    {
        // A clone keeps later writes to progressData away from the copy that the game works on. As
        // progressData is a new object after each change, a reference to it goes stale.
        progressData = Progress.GetLevelSyncDataClone();
        progressData.VObserver = this;
        SyncDataLocalValueChanged();
    }

    /// <summary>The server may know less than this device: what is stored must not fall behind what is played on.</summary>
    private void HandleOnSyncServerDataComplete()
    {
        // If the merge changes the working copy, its event has already renewed progressData and
        // the test below finds no difference. If the server was behind, with levels 0 and 1
        // against 0 to 2 here, the working copy stays as it is and raises no event, so the test
        // has to write it back. The start time covers a server that is still on an earlier event,
        // which Merge refuses.
        Progress.Merge(progressData);
        if (progressData.EncodedProgress != Progress.EncodedProgress || progressData.EventStartTime != Progress.EventStartTime)
            OnCachedProgressChanged();
    }
}
