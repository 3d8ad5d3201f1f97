/// <summary>What runs in the event hub, and whether there is one. Before the live configuration has come there is nothing.</summary>
public interface IEventHubFeatureConfig
{
    bool IsEnabled();

    bool IsEnabledToShowEventHudForNewOnboarding();

    int FeatureUnlocksAfterWinningLevel();

    bool IsProgressCounterEnabled();

    bool ShouldContinueScavengerHunt();

    bool ShouldShowUnlockFtue();

    bool ShouldAbandonExpiredQuests();

    bool ShouldShowQuestTutorialOnMainUI(IQuestDisplaySnapshot? dailyQuestSnapshot);

    int GetUnlockLevel();

    int GetTributeCardPriority();

    int GetIslandCardPriority();

    int GetMultiplierEventCardPriority();

    int GetLuckyZuvCardPriority();

    int GetEndOfWorldLeaderboardCardPriority();

    int GetStarBonusCardPriority();

    int GetCardBackSelectorCardPriority();

    int GetProgressScreenVersion();

    string GetScavengerHuntV2ImageFolderURL();

    bool IsDozodUVezEventEnabled();

    bool IsDozodUVezCacheEnabled();

    bool IsPowerStreakEventEnabled();

    bool IsPowerStreakCacheEnabled();

    bool IsBingoEventEnabled();

    bool IsBingoV2EventEnabled();

    bool InGameEventInfoEnabled();

    bool IsChainedEventEnabled();

    /// <summary>A copy.</summary>
    ISequentialEventHubConfig? FindSequentialEventConfigContainingGoalId(string questId);

    IRankedEventQuestHubConfig? FindRankedEventConfigContainingGoalId(string goalId);

    IIntroEventConfig GetIntroEventConfig();

    /// <summary>What the player can join by quests.</summary>
    List<IOptInConfig> GetAllOptInConfigs();

    List<IOptInConfig> GetPickYourEventConfigs(EventConfigFilter filter);

    List<IOptInConfig> GetRankedEventOptInConfigs();

    List<ISequentialEventHubConfig> GetSequentialEventOptInConfigs(EventConfigFilter filter);

    List<IEventQuestHubConfig> GetEventQuestConfigs(EventConfigFilter filter);

    List<IRankedEventQuestHubConfig> GetRankedEventQuestConfigs();

    List<IEventQuestHubConfig> GetSequentialEventQuestConfigs(EventConfigFilter filter);

    ICardBackSelectorHubConfig? GetCardBackSelectorConfig();

    List<IDozodUVezEventHubConfig> GetDozodUVezEventOptInConfigs();

    IDozodUVezEventHubConfig? GetDozodUVezEventOptInConfig(string eventId);

    List<IPowerStreakEventHubConfig> GetPowerStreakEventOptInConfigs(EventConfigFilter filter);

    IPowerStreakEventHubConfig? GetPowerStreakEventOptInConfig(string eventId);

    List<IBingoEventHubConfig> GetBingoEventOptInConfigs();

    IBingoEventHubConfig? GetBingoEventOptInConfigFor(string eventId);

    List<IBingoV2EventHubConfig> GetBingoV2EventOptInConfigs();

    IBingoV2EventHubConfig? GetBingoV2EventOptInConfigFor(string eventId);

    List<IChainedEventV2Config> GetChainedEventConfigs();

    IChainedEventV2Config? GetChainedEventConfigForId(string id);

    ISequentialEventHubConfig? GetSequentialEventConfigForId(string Id);

    IOptInConfig? GetPickYourEventConfigForId(string Id);

    List<IEventQuestHubConfig> GetPYREventQuestsConfigForId(string Id);

    IEventQuestHubConfig? GetCatchZuvQuestConfigForId(string Id);

    bool HasCardBackSelectorConfig();
}
