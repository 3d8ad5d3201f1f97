public sealed partial class EventHubFeatureConfigWrapper : LiveOpsScriptableObjectConfigWrapper<EventHubFeatureConfig>, IEventHubFeatureConfig, IPredictableFeature
{
    public const int DEFAULT_SCAVENGER_HUNT_V2_OBJECT_PER_LEVEL = 5;

    private const string QuestTutorialSeen = "event_center_quest_ftue";

    private ISequentialEventConfigValidator? _sequentialValidator;
    private IPowerStreakEventConfigValidator? _powerStreakValidator;
    private ICustomLogger? _logger;

    protected override EventHubFeatureConfig? GlobalConfigObject => EventHubFeatureConfig.Inst;

    private EventHubFeatureConfig? Loaded => IsLoaded(true) ? GlobalConfigObject : null;

    public bool IsEnabled() => Loaded?.isEnabled == true && Services.Of<ILorvaneApp>().GetUnlockedLevel(0) >= GetUnlockLevel();

    /// <summary>On the new players' path the button comes with the quests, before the hub.</summary>
    public bool IsEnabledToShowEventHudForNewOnboarding() => LorvaneOnboardingConfig.IsNewOnboardingPath() && Loaded?.isEnabled == true
        && Services.Of<ILorvaneApp>().GetUnlockedLevel(0) >= LorvaneOnboardingConfig.Inst!.startLevelForQuestsNewOnboardingFlow;

    public int GetUnlockLevel() => LorvaneOnboardingConfig.IsNewOnboardingPath()
        ? LorvaneOnboardingConfig.Inst!.startLevelForEventCenterNewOnboardingFlow
        : GlobalConfigObject?.minLevel ?? 0;

    public int FeatureUnlocksAfterWinningLevel() => GetUnlockLevel() - 1;

    public bool IsFeatureActiveOrWillBeSoon(IPredictableFeatureLeeway? leeway) =>
        IsEnabled() && PredictableFeatureUtils.CheckLevel(GetUnlockLevel(), leeway, 0);

    public bool IsProgressCounterEnabled() => IsEnabled() && Loaded?.isProgressCounterEnabled == true;

    public bool ShouldContinueScavengerHunt() => Loaded?.continueScavengerHunt == true;

    public bool ShouldShowUnlockFtue() => Loaded?.showUnlockFtue == true;

    public bool ShouldAbandonExpiredQuests() => Loaded?.shouldAbandonExpiredQuests == true;

    public bool ShouldShowQuestTutorialOnMainUI(IQuestDisplaySnapshot? dailyQuestSnapshot) =>
        Loaded?.showQuestTutorialOnMainUI == true && !FlagInventory.Inst.GetBool(QuestTutorialSeen, false)
        && dailyQuestSnapshot is { isComplete: false, isExpired: false };

    public int GetTributeCardPriority() => Loaded?.tributeCardPriority ?? -1;

    public int GetIslandCardPriority() => Loaded?.islandCardPriority ?? 1;

    public int GetMultiplierEventCardPriority() => Loaded?.multiplierEventCardPriority ?? 1;

    public int GetLuckyZuvCardPriority() => Loaded?.luckyZuvCardPriority ?? 1;

    public int GetEndOfWorldLeaderboardCardPriority() => Loaded?.endOfWorldLeaderboardCardPriority ?? 1;

    public int GetStarBonusCardPriority() => Loaded?.starBonusCardPriority ?? 1;

    public int GetCardBackSelectorCardPriority() => Loaded?.cardBackSelectorCardPriority ?? 1;

    public int GetProgressScreenVersion() => Loaded?.progressScreenVersion ?? 1;

    public string GetScavengerHuntV2ImageFolderURL() => Loaded?.scavengerHuntV2ImageFolder ?? "";

    public bool IsDozodUVezEventEnabled() => Loaded?.isDozodUVezEventEnabled == true;

    public bool IsDozodUVezCacheEnabled() => Loaded?.isDozodUVezCacheEnabled == true;

    public bool IsPowerStreakEventEnabled() => Loaded?.isPowerStreakEventEnabled == true;

    public bool IsPowerStreakCacheEnabled() => Loaded?.isPowerStreakCacheEnabled == true;

    public bool IsBingoEventEnabled() => Loaded?.isBingoEventEnabled == true;

    public bool IsBingoV2EventEnabled() => Loaded?.isBingoV2EventEnabled == true;

    public bool InGameEventInfoEnabled() => Loaded?.inGameEventInfoEnabled == true;

    public bool IsChainedEventEnabled() => Loaded?.isChainedEventEnabled == true;

    public IIntroEventConfig GetIntroEventConfig()
    {
        if (!IsEnabled())
            return IntroEventConfig.CreateDefault();
        var forNewPlayers = LorvaneOnboardingConfig.IsNewOnboardingPath() ? GlobalConfigObject!.introEventConfigForNewPlayerFlow : null;
        return forNewPlayers ?? GlobalConfigObject!.introEventConfig ?? IntroEventConfig.CreateDefault();
    }
}
