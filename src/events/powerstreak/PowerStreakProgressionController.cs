/*
 * Decides which levels count for the power streak, moves the streak on after a win, resets it
 * after a loss, and works out which cards the player holds. The streak itself lives in the sync
 * service and the rules in the event config; this class joins the two for the views and for
 * analytics. A level is noted as entered in a saved cache when it begins and cleared when it ends.
 * A note still there later means a force quit, which costs the streak. Configs go through the
 * validator before their node arrays are used.
 */
using static CardGlobals.CardTypeData;

public sealed class PowerStreakProgressionController(
    IPowerStreakEventSyncService syncService, IEventHubFeatureConfig hubConfig, IGameModeManager gameModes, IEndOfWorldManager endOfWorldManager,
    IPowerStreakAnalytics analytics, ILorvaneApp app, IPlayfieldDataDB levels, ITextWrapper texts, IPowerStreakEventConfigValidator validator,
    ICardGraphicsSideloadingController cardGraphics) : IPowerStreakProgressionController
{
    private const int MIN_LOSS_AVERSION_UI_LEVEL = 1;

    private IPowerStreakProgressionView? progressionView;
    private PowerStreakLevelDataCache? levelDataCache;

    public PowerStreakLevelDataCache LevelDataCache
    {
        get
        {
            // Loaded from the prefs on first use and kept, so all later reads and saves work on
            // the same object.
            if (levelDataCache == null)
                GamePrefs.Inst.Load(ref levelDataCache);
            return levelDataCache!;
        }
    }

    public void RegisterView(IPowerStreakProgressionView view)
    {
        progressionView = view;
        if (syncService.HasCurrentActiveEvent())
            analytics.SendMainViewPowerStreakEvent(syncService.GetCurrentStreakEvent());
    }

    public bool HasCurrentActiveEvent() => hubConfig.IsPowerStreakEventEnabled() && syncService.HasCurrentActiveEvent();

    public bool IsActiveAndHasMaxedStreak() => HasCurrentActiveEvent() && syncService.HasReachedFinalStreakTarget();

    public bool CanCurrentLevelUsePowerStreakBenefits() => HasCurrentActiveEvent() && IsEligibleStreakLevel(app.GetCurrentLSD());

    /// <summary>
    /// Asks about the player's situation only: the event is on, the track is a map, the game mode
    /// counts and the sync service agrees. Whether the level itself counts is for
    /// IsEligibleStreakLevel.
    /// </summary>
    public bool IsEligibleToUpdateStreakState() => hubConfig.IsPowerStreakEventEnabled() && levels.IsMapTrack(app.TrackId)
        && gameModes.IsGameTypeEligibleForEventProgress() && syncService.CanUpdateStreakProgression();

    /// <summary>
    /// A completed level is a replay and doesn't count; neither does one without a status.
    /// </summary>
    public bool IsEligibleStreakLevel(ILevelStatusData? levelStatusData) =>
        IsEligibleToUpdateStreakState() && StatusOf(levelStatusData) is { Completed: false };

    public bool IsEligibleLevelForPowerStreakProgression(LevelStatusData? levelStatusData)
    {
        if (!IsEligibleStreakLevel(levelStatusData))
            return false;
        // A yes also marks the level as entered, so call this only when the level really begins.
        // To ask without the mark, use IsEligibleStreakLevel.
        NoteLevel(true);
        return true;
    }

    public bool IsEligibleToShowLossAversion(LevelStatusData? levelStatusData) =>
        IsEligibleStreakLevel(levelStatusData) && GetCurrentStreak() >= MIN_LOSS_AVERSION_UI_LEVEL;

    public int GetCurrentStreak() => syncService.GetCurrentStreakCount;

    /// <summary>
    /// Nodes count from 0, levels from 1.
    /// </summary>
    public int GetCurrentPowerStreakLevel() => syncService.GetCurrProgressNodeIndex + 1;

    public List<IPowerStreakEventHubConfig> GetAllEventConfigs() => hubConfig.GetPowerStreakEventOptInConfigs(EventConfigFilter.OnlyNonIntroEvents);

    /// <summary>
    /// Null when no config has this id, as when no event is running; callers must check.
    /// </summary>
    public IPowerStreakEventHubConfig? GetEventConfigById(string currEventId) => GetAllEventConfigs().Find(config => config.Id == currEventId);

    public IPowerStreakEventHubConfig? GetCurrentEventConfig() => GetEventConfigById(syncService.GetCurrentStreakEvent());

    public string? GetEventIconUrlForActiveEvent() => GetCurrentEventConfig()?.IconImageUrl;

    public string GetCurrentStreakText() => syncService.HasReachedFinalStreakTarget()
        ? texts.GetText("powerStreak_event_complete_streak")
        : texts.TranslateIfContains("powerStreak_STREAK_and_num", [$"{GetCurrentStreak()}"]);

    public List<BenefitCfg> GetClaimableBenefits()
    {
        var config = GetCurrentEventConfig();
        if (!validator.IsPowerStreakEventValid(config))
            return [];
        var nodes = config!.GetAllStreakNodes()!;
        var last = syncService.GetLastCollectBenefitNodeIdx;
        // Stacked cards go by the streak, a single card by the last collected node. With nodes 1,
        // 3, 5 and a streak of 3, stacking gives the first two cards. The index pairs benefits
        // with nodes, so both lists need the same order.
        return [.. GetStreakBenefits(config).Where((_, node) => config.StackPowerUps ? nodes[node] <= GetCurrentStreak() : node == last)];
    }

    /// <summary>One for each node. Those that nobody knows give nothing.</summary>
    public List<BenefitCfg> GetStreakBenefits(IPowerStreakEventHubConfig config) => [.. config.GetAllStreakNodeBenefits()!.Select(FindBenefit)];

    public string GetClaimableBenefitsAsString() => string.Join(", ", GetClaimableBenefits().Select(static benefit => benefit.benefitId));

    public StockDealer.CardToAddLocation GetBenefitPositionForBenefitType(IPowerStreakEventHubConfig? config, BenefitType benefitType)
    {
        // If several nodes bring the same type, the first one decides the place. An invalid config
        // or an unknown type falls back to RANDOM.
        var node = validator.IsPowerStreakEventValid(config) ? GetStreakBenefits(config!).FindIndex(benefit => benefit.benefitType == benefitType) : -1;
        return node < 0 ? StockDealer.CardToAddLocation.RANDOM : config!.GetAllStreakBenefitPositionsAsCardToAddLocation()![node];
    }

    /// <summary>A new level that was begun and never ended counts as lost.</summary>
    public void CheckAndUpdateSyncOnNewLevelForceQuits()
    {
        if (!hubConfig.IsPowerStreakCacheEnabled() || !LevelDataCache.isNewLevelEntered)
            return;
        // Reset first, then clear the note: if the app dies in between, the reset is repeated
        // rather than missed.
        syncService.ResetStreaks();
        NoteLevel(false);
    }

    public void CheckForPowerStreakLevelEligibilityAndGiveBenefits()
    {
        // Reports the cards that the level starts with; the streak is not changed here.
        if (IsEligibleStreakLevel(app.GetCurrentLSD()) && GetCurrentEventConfig() is { } config)
            analytics.SendInGamePowerStreakEvent(config.Id, GetCurrentPowerStreakLevel(), GetCurrentStreak(), GetClaimableBenefitsAsString(), config.StackPowerUps);
    }

    public void CheckForPowerStreakLevelEligibilityAndUpdateProgress(bool didWinNewLevel, LevelStatusData? levelStatusData)
    {
        if (levelStatusData == null || !IsEligibleToUpdateStreakState())
            return;
        // The level has ended in the normal way, won or lost, so it must not be taken for a force
        // quit later.
        NoteLevel(false);
        // Pass the status from before the win. One already marked as completed would make a first
        // win look like a replay, and the streak would not grow.
        UpdateStreakSyncAndMeterProgressionState(didWinNewLevel, StatusOf(levelStatusData) is { Completed: false });
    }

    public void UpdateStreakSyncAndMeterProgressionState(bool didWinNewLevelNormalOrZudizazs, bool isNewLevelNormalOrZudizazs)
    {
        var config = isNewLevelNormalOrZudizazs ? GetCurrentEventConfig() : null;
        if (!isNewLevelNormalOrZudizazs || !validator.IsPowerStreakEventValid(config))
            return;
        var nodes = config!.GetAllStreakNodes()!;
        // Comes before the node index is read below, so that the steps after it work with the
        // checked value.
        syncService.ValidateProgressionNodeIndexForSyncFailures(nodes);
        if (!didWinNewLevelNormalOrZudizazs)
        {
            syncService.ResetStreaks();
            return;
        }
        // Kept from before the win, since the event below reports the old streak beside the new
        // one and tests the node that this win was for.
        var (streak, node) = (GetCurrentStreak(), syncService.GetCurrProgressNodeIndex);
        if (syncService.CanIncrementStreakProgression())
        {
            syncService.IncrementEventStreak();
            // This also moves the last collected card, so the benefits reported below include the
            // new one.
            syncService.IncrementCurrProgressNodeIndex();
        }
        // With nodes 1, 2, 3 and node index 1, a streak that has grown to 2 meets nodes[1] and is
        // reported. The length check covers an index that has already passed the last node.
        if (node < nodes.Length && GetCurrentStreak() >= nodes[node])
            analytics.SendPowerStreakLeveledEvent(config.Id, streak, GetCurrentStreak(), GetClaimableBenefitsAsString(), config.StackPowerUps);
    }

    public void CheckAndUpdatePowerStreakProgression()
    {
        var config = GetCurrentEventConfig();
        if (!validator.IsPowerStreakEventValid(config))
            return;
        var nodes = config!.GetAllStreakNodes()!;
        syncService.ValidateProgressionNodeIndexForSyncFailures(nodes);
        // Without a registered view only the node index gets checked.
        progressionView?.InitializeProgressionBenefitNodes(config.GetAllStreakNodeBenefits()!, nodes, config.Id, syncService, this);
    }

    public void SendAddedExtraCardsAnalytic(int addedCards)
    {
        if (GetCurrentEventConfig() is { } config)
            analytics.SendAddedExtraCardsEvent(config.Id, app.GetCurrentLevelId(), addedCards, config.AddStockCards, config.StackPowerUps);
    }

    public void TryLoadCardGraphicsIfNotLoaded()
    {
        if (!cardGraphics.IsCardGraphicsLoadedForSideloadConditionType(SideloadConditionType.PowerStreak))
            cardGraphics.TryLoadAllCardGraphicsConfigsBySideloadConditionType(SideloadConditionType.PowerStreak, false);
    }

    private static BenefitCfg FindBenefit(string id)
    {
        var known = BenefitsDBCfg.Inst?.GetBenefitCfgById(id);
        if (known == null)
            HOKU.Error("PowerStreakProgressionNodeView::InitNodeView() - IBenefitCfg is null", HOKU.Topic.POWER_STREAK, id);
        // An unknown id still yields an entry, because callers match benefits to nodes by
        // position; leaving it out would shift all the cards after it.
        return known ?? new BenefitCfg { benefitId = id };
    }

    /// <summary>
    /// At the end of the world the given level is ignored, even a null one, and the status comes
    /// from that mode's own index.
    /// </summary>
    private ILevelStatusData? StatusOf(ILevelStatusData? level) =>
        app.IsCurrentLevelFromEndOfWorld() ? endOfWorldManager.GetLevelStatusData(app.EndOfWorldLevelIndex) : level;

    private void NoteLevel(bool isEntered)
    {
        LevelDataCache.isNewLevelEntered = isEntered;
        // Saved at every change, because a force quit leaves no later chance to do it.
        GamePrefs.Inst.Save(LevelDataCache, true);
    }
}
