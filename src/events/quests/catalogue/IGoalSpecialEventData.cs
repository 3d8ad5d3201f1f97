using static LorvaneActiveGameInfo;

/// <summary>The quest of an event.</summary>
public interface IGoalSpecialEventData : IGoalTimedData
{
    string GetId();

    string GetScavengerHuntTarget();

    bool IsComplete();

    bool HasScavengerHuntTarget();

    bool IsScavengerHunt();

    bool IsScavengerHuntOnlyForNewLevels();

    bool WillCurrentLevelMakeProgress(ISolitaireFeatureAvailability featureAvailability, ILorvaneApp app, IEndOfWorldManager endOfWorldManager,
        IEventLevelService eventLevelService, IClubPerkTributeManager tributeManager, LorvaneGameType gameType, bool requiresNewLevels,
        List<LorvaneGameType>? validGameTypes);

    int GetMinScavengerHuntObjectsPerLevel();

    int GetMaxScavengerHuntObjectsPerLevel();

    float GetProgress();

    GoalSpecialEventData.ProgressType GetProgressType();

    GoalSpecialEventData.QuestCategory QuestCategory { get; }
}
