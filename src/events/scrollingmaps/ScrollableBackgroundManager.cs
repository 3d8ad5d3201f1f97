/*
 * Answers for one event map at a time: which level or scenery stands where, how far the player is,
 * which rewards are collected and whether the event is over. InitBackgroundData stores a copy of
 * the settings and prepares both selectors from it; until then the simple properties return
 * fallbacks and the event has no record to read. Progress and collected rewards live in that
 * record, reached through Document, and not in this class. StartRide passes the manager itself to
 * the progression ride, which can then ask it for the next level and whether riding is allowed.
 */
namespace GenericScrollableBackground;

/// <inheritdoc cref="IScrollableBackgroundManager"/>
public sealed partial class ScrollableBackgroundManager(IScrollableBackgroundConfigWrapper configWrapper, IProgressionRide progressionRide, ILorvaneApp app,
    ICurrentTimeService currentTime, ITimeUtils timeUtils, IRewardCfgDB rewardDb, IGiftBoxDBCfg giftboxDb,
    IScrollableBackgroundSyncNamespaceRetriever syncNamespaceRetriever, IGenericDialogManager genericDialogMgr) : IScrollableBackgroundManager
{
    private readonly LevelSelectorService levelSelector = new();
    private readonly SceneryObjectSelector sceneryObjectSelector = new();
    /// <summary>
    /// Filled once by InitBackgroundData and not refreshed by later wins, so it can lag behind
    /// Document until the map is set again.
    /// </summary>
    private ScrollableBackgroundLevelStatusData[] decodedProgress = [];

    public bool IsBackgroundDataInit => ScrollableBackgroundData != null;

    public IScrollableBackgroundData? ScrollableBackgroundData { get; private set; }

    public HOKU.Topic LoggingTopic => ScrollableBackgroundData?.LoggingTopic ?? HOKU.Topic.SCROLLABLE_BACKGROUND;

    public GameStateMachine.State GameState => ScrollableBackgroundData?.GameState ?? GameStateMachine.State.None;

    public ScrollableBackgroundGameSource GameSource => ScrollableBackgroundData?.GameSource ?? ScrollableBackgroundGameSource.Unknown;

    public LorvaneActiveGameInfo.LorvaneGameType GameType => ScrollableBackgroundData?.GameType ?? LorvaneActiveGameInfo.LorvaneGameType.Normal;

    public string GameKey => ScrollableBackgroundData?.GameKey ?? "";

    public string ProgressionRideId => GameKey;

    /// <summary>
    /// Looked up on each use, so it follows the current GameSource. Before a map is set the source
    /// is Unknown, the retriever returns null and this throws; members that read it therefore need
    /// InitBackgroundData to have run.
    /// </summary>
    private IScrollableBackgroundSyncNamespace Document => syncNamespaceRetriever.GetSyncNameSpaceByGameSource(GameSource)
        ?? throw new InvalidOperationException($"Nothing is kept of the player on the map of {GameSource}.");

    public void InitBackgroundData(IScrollableBackgroundData? scrollableBackgroundData)
    {
        // A null map is refused and the earlier one, if there was one, stays in force.
        if (scrollableBackgroundData == null)
        {
            HOKU.Error("ScrollableBackgroundManager.InitBackgroundData() - ScrollableBackgroundData is null", HOKU.Topic.SCROLLABLE_BACKGROUND);
            return;
        }
        // The copy keeps later changes to the caller's settings object out of the map. It must be
        // stored before the lines below, because Document finds its record through GameSource,
        // which reads this property.
        ScrollableBackgroundData = scrollableBackgroundData.Clone();
        levelSelector.SetupRandomSequencer(ScrollableBackgroundData);
        sceneryObjectSelector.SetupRandomSequencer(ScrollableBackgroundData, configWrapper);
        decodedProgress = Document.GetLevelStatusDatas();
    }

    public bool IsThemeLoaded(ScrollableBackgroundGameSource source, string themeId) => configWrapper.IsThemeLoaded(source, themeId);

    public void StartRide() => progressionRide.StartRide(this);

    /// <summary>The last level stays the next one even when it is won.</summary>
    public bool IsAllowedOnRide() => !IsExpired() && !CompletedAllLevels();

    public TrackAndLevel? GetNextTrackAndLevel() => GetTrackAndLevel(GetProgressingLevelIndex());

    /// <summary>
    /// Zero-based, and the point that divides won levels from open ones: at 3, levels 0 to 2 count
    /// as completed and 3 is the one to play.
    /// </summary>
    public int GetProgressingLevelIndex() => Document.CurrentLevelNode;

    public bool HasCompletedLevel(int levelIndex) => levelIndex < GetProgressingLevelIndex();

    public bool CompletedAllLevels() => Document.CompletedAllLevels();

    /// <summary>As it was when the map opened.</summary>
    public LevelStatusData GetLevelStatusData(int levelNodeIndex) =>
        (decodedProgress.ElementAtOrDefault(levelNodeIndex) ?? new ScrollableBackgroundLevelStatusData { LevelIndex = levelNodeIndex }).GetAsLevelStatusData();

    /// <summary>
    /// Needs a map to be set. The same setting picks the source for the whole map, so curated and
    /// random levels are not mixed.
    /// </summary>
    public TrackAndLevel GetTrackAndLevel(int levelIndex) => ScrollableBackgroundData!.UseCuratedLevels
        ? levelSelector.GetTrackAndLevelFromCuratedLevels(levelIndex)
        : levelSelector.GetTrackAndLevelFromRandomSequencer(levelIndex);

    public ISceneryObjectData? GetSceneryObject(int depth, int sceneryObjectIndex) =>
        sceneryObjectSelector.GetSceneryObjectFromRandomSequencer(depth, sceneryObjectIndex);

    /// <summary>
    /// Returns the first match, so of two rewards placed after the same level only the one listed
    /// earlier is found.
    /// </summary>
    public IPlacedRewardConfig? GetPlacedRewardConfig(int afterLevelIndex) =>
        ScrollableBackgroundData is { } map ? Array.Find(map.RewardConfigs, reward => reward.AfterLevelIndex == afterLevelIndex) : null;

    public IRewardObjectData? TryGetRewardObject(string rwPrefixedRewardId)
    {
        var reward = rewardDb.GetSingleReward(rwPrefixedRewardId);
        // Chests are drawn by the type of their gift box, and other rewards by their visual key. A
        // reward the database does not know takes the second way and is reported below if it has
        // no picture.
        var found = reward?.GetRewardType() == RewardType.CHEST
            ? GetRewardObjectForChest(reward.GetSubType() ?? "")
            : configWrapper.GetRewardObjectData(reward?.GetVisualCfgKey() ?? "");
        if (found == null)
            HOKU.Error("TryGetRewardObject does not support RewardType", LoggingTopic, $"{reward?.GetRewardType()}");
        return found;
    }

    /// <summary>
    /// A chest without a gift box entry gives an empty id, for which the config database returns
    /// null.
    /// </summary>
    public IRewardObjectData? GetRewardObjectForChest(string chestSubType) =>
        configWrapper.GetRewardObjectData($"{giftboxDb.GetIGiftBoxById(chestSubType)?.GiftBoxType}");

    public void ReportRewardCollected(int rewardIndex) => Document.ReportRewardCollected(rewardIndex);

    public void ReportCompletionRewardCollected() => Document.ReportCompletionRewardCollected();

    public bool IsReadyToReportRewardCollected(int rewardIndex) => Document.IsReadyToReportRewardCollected(rewardIndex);

    public bool IsRewardAlreadyCollected(int rewardIndex) => Document.IsRewardAlreadyCollected(rewardIndex);

    public bool IsCompletionRewardAlreadyCollected() => Document.IsCompletionRewardAlreadyCollected();

    /// <summary>
    /// No map counts as expired. The end itself is still inside the event: a difference of 0
    /// seconds is not expired, while half a second after it is.
    /// </summary>
    public bool IsExpired() => ScrollableBackgroundData is not { } map
        || timeUtils.SubtractTimes(currentTime.NowUTC, map.ExpirationTimeUTC).TotalSeconds > 0;

    /// <summary>
    /// The order matters: the record is only consulted once the time has run out.
    /// </summary>
    public bool IsEventExpiredAndShouldShowEventEndedAlert() => IsExpired() && !Document.HasSeenEventEndedAlert;

    public void ShowEventEndedAlert(bool shouldExitMainView)
    {
        if (ScrollableBackgroundData is not { } map)
        {
            HOKU.Error("ScrollableBackgroundManager.ShowEventEndedAlert() - background data is null", HOKU.Topic.SCROLLABLE_BACKGROUND);
            return;
        }
        // The alert is shown once per event record, but a later call must still be able to close
        // the map, so it leaves without a dialog.
        if (Document.HasSeenEventEndedAlert)
        {
            Leave();
            return;
        }
        // Reported before the dialog opens, so the alert counts as seen even if the player never
        // closes it.
        Document.ReportSeenEventEndedAlert();
        // The map is left only from the callback, which keeps it on screen behind the alert.
        genericDialogMgr.Alert(map.EventEndedAlertTitle, map.EventEndedAlertBody, callback_: Leave);

        void Leave()
        {
            // A game that still runs is played to its end first.
            if (shouldExitMainView && !app.IsInGame)
                HideMainView(true, false);
        }
    }
}
