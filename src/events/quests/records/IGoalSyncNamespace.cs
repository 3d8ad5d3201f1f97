/*
 * Lets other features find the player's quests, report progress on them and act on special event
 * quests without knowing how the records are kept. Lookups that may find nothing have nullable
 * results, so the caller must check for null before using one.
 */
using static LorvaneActiveGameInfo;

/// <summary>The player's quests, as other features ask for them.</summary>
public interface IGoalSyncNamespace
{
    List<string> GetInUseSlotIds();

    /// <summary>Hears the id of the quest.</summary>
    event Action<string>? OnSpecialEventGoalActivated;

    bool HasGoalForSlot(string slotId);

    bool HasActiveSpecialEventGoal(GoalSearchParams searchParams);

    bool HasScavengerHuntSpecialEventGoal();

    void ActivateSpecialEventOptInGoal(string? id);

    void ReportProgress(GoalSpecialEventData.ProgressType pType, int progressDelta, string? questChainID);

    void AbandonAllIncompleteExpiredGoalsForSlots(List<string> slots);

    IGoalBaseData? GetBaseDataForGoal(string goalId);

    /// <summary>
    /// The list holds the base type; who needs the time left has to ask for IGoalTimedSyncData, as
    /// GetGoalTimedSyncDataForId returns it.
    /// </summary>
    List<GoalSyncBaseData> GetAllActiveSpecialEventGoalSyncData();

    GoalSpecialEventData? GetFirstActiveSpecialEventGoal(GoalSearchParams searchParams);

    IGoalSpecialEventData? GetGoalData(string goalId);

    GoalSpecialEventData? GetScavengerHuntSpecialEventGoal();

    /// <summary>
    /// Unlike the other lookups by quest id, this one takes a null id too.
    /// </summary>
    GoalSyncBaseData? GetGoalForId(string? goalId);

    IGoalSyncBaseData? GetGoalInterfaceForId(string goalId);

    IGoalTimedSyncData? GetGoalTimedSyncDataForId(string goalId);

    /// <summary>
    /// The caller hands in the services the answer needs; only validGameTypes may be null.
    /// </summary>
    bool WillCurrentLevelMakeSpecialEventGoalProgress(GoalSpecialEventData.ProgressType progressType, ISolitaireFeatureAvailability featureAvailability,
        ILorvaneApp app, IEndOfWorldManager endOfWorldManager, IEventLevelService eventLevelService, IClubPerkTributeManager tributeManager,
        LorvaneGameType gameType, bool requiresNewLevels, List<LorvaneGameType>? validGameTypes);

    TimeSpan GetTimeUntilNextDefaultSlotReset();

    GoalSlotSyncData? GetSlotData(string slotId);

    void SetLastPlayerMaxedClubQuestTimeInSecs();

    int SecondsSincePlayerMaxedClubQuest { get; }
}
