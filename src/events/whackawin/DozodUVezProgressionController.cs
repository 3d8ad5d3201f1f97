/// <summary>
/// Links the event's stored streak to the strip that shows it. After a level,
/// UpdateStreakSyncAndMeterProgressionState notes where the meter stood, changes the streak and
/// moves the node index if the node was reached. When a card next draws its strip,
/// CheckAndUpdateDozodUVezProgression plays the way from that note to the present and drops it.
/// Claims are passed to the view, which reports back through a callback. The other members answer
/// whether a level counts and which config belongs to the event.
/// </summary>
public sealed class DozodUVezProgressionController(
    IDozodUVezEventSyncService syncService, IEventHubFeatureConfig hubConfig, IUpdateMgrService updateMgr, IRewardCfgDB rewardCfg,
    RewardClaimCenterWrapper rewardClaimer, IGameModeManager gameModes, IEndOfWorldManager endOfWorldManager) : IDozodUVezProgressionController
{
    private const int MIN_LOSS_AVERSION_UI_LEVEL = 1;
    private const string Place = "DozodUVezProgressionController => ";
    private const string ERROR_EMPTY_REWARD_CONFIG = Place + "UpdateProgressionView => rewards liveops config list is empty => ";
    private const string ERROR_EMPTY_NODES_CONFIG = Place + "UpdateProgressionView => nodes liveops config list is null => ";
    private const string ERROR_EMPTY_NODES_CONFIG_2 = Place + "UpdateStreakSyncAndMeterProgressionState => nodes liveops config list is null => ";

    /// <summary>
    /// Null until a card registers its strip. Drawing calls then do nothing, while the streak is
    /// still updated.
    /// </summary>
    private IDozodUVezProgressionView? progressionView;
    /// <summary>
    /// Written after a level, before the streak changes, and cleared once a strip has been drawn.
    /// Null means there is no movement to show.
    /// </summary>
    private StreakProgressionMeterViewState? progressionMeterViewState;
    private StreakLevelDataCache? levelDataCache;

    public StreakLevelDataCache LevelDataCache
    {
        get
        {
            // Loaded on first use and then kept, so the flag is changed and saved on this same
            // instance.
            if (levelDataCache == null)
                GamePrefs.Inst.Load(ref levelDataCache);
            return levelDataCache!;
        }
    }

    private bool IsRunning => hubConfig.IsDozodUVezEventEnabled() && syncService.HasCurrentActiveEvent();

    public void RegisterView(IDozodUVezProgressionView view) => progressionView = view;

    /// <summary>
    /// True for the event already under way, even when its config would no longer qualify, or for a
    /// config eligible in Theoretical mode.
    /// </summary>
    public bool IsFeatureEnabledAndHasEligibleEvent() => hubConfig.IsDozodUVezEventEnabled() && hubConfig.GetDozodUVezEventOptInConfigs()
        .Exists(config => config.Id == syncService.GetCurrentEventId || config.IsElibigle(DipsEligibilityMode.Theoretical));

    public bool IsActiveAndHasMaxedStreak() => IsRunning && syncService.HasReachedFinalStreakTarget();

    public bool HasUnclaimedReward() => IsRunning && syncService.HasUnclaimedRewards();

    /// <summary>Expert levels and the boat's don't count, nor do games of other events.</summary>
    public bool IsEligibleToUpdateStreakState() => hubConfig.IsDozodUVezEventEnabled()
        && Lorvane.trackId is not (PlayfieldDataDB.EXPERT_TRACK_ID or PlayfieldDataDB.MOKU_TRACK_ID or PlayfieldDataDB.ZUV_TRACK_ID)
        && gameModes.IsGameTypeEligibleForEventProgress() && syncService.CanUpdateStreakProgression();

    /// <summary>
    /// For an end-of-world level the status passed in is ignored and looked up by index instead. A
    /// missing status counts as not completed, so such a level is eligible, while a replay of a
    /// completed one is not.
    /// </summary>
    public bool IsEligibleStreakLevel(ILevelStatusData? levelStatusData)
    {
        if (!IsEligibleToUpdateStreakState())
            return false;
        var status = Lorvane.Inst.OrNull() is { } game && game.IsCurrentLevelFromEndOfWorld()
            ? endOfWorldManager.GetLevelStatusData(game.EndOfWorldLevelIndex)
            : levelStatusData;
        return status?.Completed != true;
    }

    /// <summary>
    /// Needs a streak of at least 1, as at zero there is nothing to lose.
    /// </summary>
    public bool IsEligibleToShowLossAversion(LevelStatusData levelStatusData) =>
        IsEligibleStreakLevel(levelStatusData) && syncService.GetCurrentStreakCount >= MIN_LOSS_AVERSION_UI_LEVEL;

    public string GetCurrentProgressionStateForEventHubIcon() => syncService.HasReachedFinalStreakTarget()
        ? Text.Inst.TranslateIfContains("collect_text")
        : Text.Inst.TranslateIfContains("waw_STREAK_and_num", [$"{syncService.GetCurrentStreakCount}"]);

    public string? GetEventIconUrlForActiveEvent() => GetCurrentActiveEventConfig()?.IconImageUrl;

    public IDozodUVezEventHubConfig? GetCurrentEventConfig(string? currEventId) =>
        hubConfig.GetDozodUVezEventOptInConfigs().Find(config => config.Id == currEventId);

    public IDozodUVezEventHubConfig? GetCurrentActiveEventConfig() => GetCurrentEventConfig(syncService.GetCurrentStreakEvent());

    /// <summary>
    /// Null when the feature is off or the active event has no config, so callers must expect it.
    /// </summary>
    public string[]? GetRewardIds() => hubConfig.IsDozodUVezEventEnabled() ? GetCurrentActiveEventConfig()?.GetAllStreakNodeRewards() : null;

    /// <summary>A new level that was begun and never ended counts as lost.</summary>
    public void CheckAndUpdateSyncOnNewLevelForceQuits()
    {
        if (!hubConfig.IsDozodUVezCacheEnabled() || !LevelDataCache.isNewLevelEntered)
            return;
        syncService.ResetStreaks();
        // Cleared and saved after the reset, so that one abandoned level does not break a later
        // streak as well.
        LevelDataCache.isNewLevelEntered = false;
        GamePrefs.Inst.Save(LevelDataCache, true);
    }

    public void UpdateStreakSyncAndMeterProgressionState(bool didWinNewLevelNormalOrZudizazs, bool isNewLevelNormalOrZudizazs)
    {
        // A level that is not new neither adds to the streak nor breaks it.
        if (!isNewLevelNormalOrZudizazs)
            return;
        if (GetCurrentActiveEventConfig()?.GetAllStreakNodes() is not { Length: > 0 } nodes)
        {
            Complain(ERROR_EMPTY_NODES_CONFIG_2);
            return;
        }
        // Validates the node index first, since the snapshot on the next line copies it.
        syncService.ValidateProgressionNodeIndexForSyncFailures(nodes);
        // Has to be taken before the streak changes, or the strip would have no earlier point to
        // start from.
        progressionMeterViewState = new StreakProgressionMeterViewState(syncService.GetCurrentStreakCount, syncService.GetCurrProgressNodeIndex);
        if (didWinNewLevelNormalOrZudizazs)
            syncService.IncrementEventStreak();
        else
            syncService.ResetStreaks();
        // A chain of events may ask before the player sees his boat again.
        if (syncService.HasReachedFinalStreakTarget())
            syncService.CheckAndAddCurrentEventToCompletedList();
        QuestAnalytics.SendProgressEvent(syncService.GetCurrentStreakEvent(), "", syncService.GetGuidForAnalytics(false), syncService.GetCurrentStreakCount,
            syncService.GetFinalStreakTarget);
        // With nodes at 3 and 5 and index 0, a count of 2 stops here, while 3 moves the index on
        // and marks the node as passed. The Min keeps an index beyond the last node inside the
        // array.
        if (syncService.GetCurrentStreakCount < nodes[Math.Min(progressionMeterViewState.progressionNodeIndex, nodes.Length - 1)])
            return;
        syncService.IncrementCurrProgressNodeIndex();
        progressionMeterViewState.hasPassedCurrStreak = true;
    }

    public void CheckAndUpdateDozodUVezProgression()
    {
        var (rewards, nodes) = GetStrip();
        syncService.ValidateProgressionNodeIndexForSyncFailures(nodes);
        // Without a snapshot both ends of the movement are the current streak, so the meter stays
        // where it is.
        var before = progressionMeterViewState ?? new StreakProgressionMeterViewState(syncService.GetCurrentStreakCount, syncService.GetCurrProgressNodeIndex);
        // Builds the nodes and hands the view its sync service, so it must precede the animations
        // below.
        InitializeNodes(rewards, nodes);
        // Uses the node index from before the level. With nodes at 3 and 5, a step from 2 to 3
        // fills the first node's part to its end instead of jumping into the second.
        progressionView?.UpdateProgressionMeter(updateMgr, nodes, before.prevStreak, syncService.GetCurrentStreakCount, before.progressionNodeIndex);
        if (before.hasPassedCurrStreak)
            progressionView?.PlayRewardNodeStreakedAnim(before.progressionNodeIndex);
        PlayUnclaimedRewardAnimsIfAny();
        PlayClaimedRewardAnimsIfAny();
        // Dropped after one showing, so the next refresh does not replay the same movement.
        progressionMeterViewState = null;
    }

    /// <summary>
    /// Fills the meter outright instead of animating it. The caller plays the prize animations
    /// itself.
    /// </summary>
    public void SetProgressionViewForEventCompletion()
    {
        var (rewards, nodes) = GetStrip();
        InitializeNodes(rewards, nodes);
        progressionView?.SetFillForEventCompletion();
    }

    public void ProcessRewardClaims(Action rewardClaimedCallback)
    {
        // With no strip to play the claims, the callback runs immediately and the prizes stay
        // unclaimed.
        if (progressionView == null)
        {
            rewardClaimedCallback();
            return;
        }
        // Not removed here, because the view empties this event itself when the round of claims
        // ends.
        progressionView.RewardsClaimComplete += rewardClaimedCallback;
        // Blocks a second round while one runs. The view enables the button again after the last
        // prize.
        progressionView.ToggleCollectionButton(false);
        progressionView.ProcessRewardClaims();
    }

    public void PlayCardIdleAnim() => progressionView?.PlayCardIdleAnim();

    public void PlayUnclaimedRewardAnimsIfAny() => progressionView?.CheckAndPlayUnClaimedRewardsAnim();

    public void PlayClaimedRewardAnimsIfAny() => progressionView?.CheckAndPlayClaimedRewardsAnim();

    /// <summary>
    /// A missing config gives empty arrays and an error for each, never null, so callers can go on
    /// without checks.
    /// </summary>
    private (string[] Rewards, int[] Nodes) GetStrip()
    {
        var config = GetCurrentActiveEventConfig();
        var (rewards, nodes) = (config?.GetAllStreakNodeRewards() ?? [], config?.GetAllStreakNodes() ?? []);
        if (rewards.Length == 0)
            Complain(ERROR_EMPTY_REWARD_CONFIG);
        if (nodes.Length == 0)
            Complain(ERROR_EMPTY_NODES_CONFIG);
        return (rewards, nodes);
    }

    /// <summary>
    /// Items are converted from the ids one by one, so both arrays share an order: the last node's
    /// prize first, while nodes run from the first up.
    /// </summary>
    private void InitializeNodes(string[] rewards, int[] nodes) => progressionView?.InitializeProgressionRewardNodes(
        rewards, Array.ConvertAll(rewards, rewardCfg.GetSingleReward), nodes, syncService.GetCurrentStreakEvent(), rewardClaimer, syncService);

    private void Complain(string error) => HOKU.Error(error, HOKU.Topic.EVENT_HUB, syncService.GetCurrentStreakEvent());
}

/// <summary>Where the meter stood before the last level, until the strip has shown the way from there.</summary>
public sealed class StreakProgressionMeterViewState(int prevStreak, int progressionNodeIndex)
{
    public readonly int prevStreak = prevStreak;
    public readonly int progressionNodeIndex = progressionNodeIndex;
    /// <summary>
    /// Turned on when the level's result carries the streak to its node, which makes the strip play
    /// that node's reward animation.
    /// </summary>
    public bool hasPassedCurrStreak;
}
