public interface IGoalDataDB
{
    bool HasGoalWithId(string id);

    GoalSpecialEventData? TryGetSpecialEventGoal(string? goalID);

    bool FeatureLevelRequirementMet();

    int FeatureUnlocksAfterWinningLevel();

    GoalBaseData? GetGoalById(string? id);
}

/// <summary>All quests that the game can offer, what they pay, and how many there are a day.</summary>
public partial class GoalDataDB : DataAsset, IGoalDataDB
{
    public int featureLevelRequirement = 5;

    /// <summary>So many failures make the next quest of the kind easier.</summary>
    public int failThreshold = 2;
    public int minDifficultyDelta;
    public int maxDifficultyDelta = 2;
    public int dailyGoalCapPerSlot = 5;
    public int dailyClubQuestCap = 3;
    public int difficultyIncreaseThreshold;
    public int difficultyDecreaseThreshold = 3;
    public int RESET_HOURS_PAST_MIDNIGHT;
    public int DAYS_FOR_DAILY_QUEST_RESET = 1;
    public string DEFAULT_SLOT_ID = GoalSlotKeys.DEFAULT;
    public bool DAILY_QUESTS_ENABLED;
    public bool CLUB_QUESTS_ENABLED;
    public string CLUB_QUEST_COHORT_NAME = "";
    public string CLUB_QUEST_AB_TEST_NAME = "";
    public bool sortQuestSlotsByPriority = true;
    public bool ftueEnabled;
    public bool showQuestsHudButton = true;

    public GoalCompleteGamesData[] completeGamesGoals = [];
    public GoalWinGamesData[] winGamesGoals = [];
    public GoalPlayGamesData[] playGamesGoals = [];
    public GoalClearCardNumberData[] clearCardNumberGoals = [];
    public GoalWinStreakData[] winStreakGoals = [];
    public GoalTimeStarData[] timeStarGoals = [];
    public GoalStreakStarData[] streakStarGoals = [];
    public GoalCollectCoinsData[] collectCoinsGoals = [];
    public GoalCollectRedStarsData[] collectRedStarsGoals = [];
    public GoalClearSuitData[] clearSuitGoals = [];
    public GoalJoinClubData[] joinClubGoals = [];
    public GoalCollectClubPointsData[] collectClubPointsGoals = [];
    public GoalCollectTributeData[] collectTributeGoals = [];
    public GoalWatchAdsData[] watchAdsGoals = [];
    public GoalSurplusStockCardsData[] surplusStockGoals = [];
    public GoalChangeNameData[] nameChangeGoals = [];
    public GoalChangePortraitData[] portraitChangeGoals = [];
    public GoalSanctuaryStreakStarData[] sanctuaryStreakStarGoals = [];
    public GoalSanctuaryTimeStarData[] sanctuaryTimeStarGoals = [];
    public GoalSpecialEventData[] specialEventGoals = [];
    public GoalEventData[] goalEventData = [];
    public GoalRewardData[] rewardsArray = [];
    public GoalAnimalRewardData[] animalRewardsArray = [];
    public string[] questSlotIds =
        [GoalSlotKeys.SPECIAL_EVENT, GoalSlotKeys.CLUBS, GoalSlotKeys.DIPS, GoalSlotKeys.DEFAULT, GoalSlotKeys.DEEPLINK];

    public static GoalDataDB? Inst => LorvaneGlobals.Inst?.goalDb;

    public List<string> SlotIds => [.. questSlotIds];

    public int FeatureLevelRequirement => LorvaneOnboardingConfig.IsNewOnboardingPath()
        ? LorvaneOnboardingConfig.Inst?.startLevelForQuestsNewOnboardingFlow ?? featureLevelRequirement
        : featureLevelRequirement;

    public bool FeatureLevelRequirementMet() =>
        IslandManager.Inst.OrNull()?.GetLatestIslandInfo(PlayfieldDataDB.MAIN_TRACK_ID)?.CurrentLevelNum >= FeatureLevelRequirement;

    public int FeatureUnlocksAfterWinningLevel() => (Inst ?? this).FeatureLevelRequirement - 1;

    public bool FtueEnabled() => ftueEnabled;

    public GoalBaseData? GetGoalById(string? id) => GetGoalById(GetAllGoals(null), id);

    public GoalBaseData? GetGoalById(IEnumerable<GoalBaseData> goalList, string? goalId) => goalList.FirstOrDefault(goal => goal.id == goalId);

    public bool HasGoalWithId(string id) => GetGoalById(id) != null;

    public bool IsGoalActive(string id) => HasGoalWithId(id) && GoalSyncNamespace.Inst.GetGoalForId(id)?.IsActive() == true;

    public GoalSpecialEventData? TryGetSpecialEventGoal(string? goalID) =>
        string.IsNullOrEmpty(goalID) ? null : Array.Find(specialEventGoals, goal => goal.id == goalID);

    public List<GoalBaseData> GetGoalsByDipsId(string dipsId) =>
        [.. GetAllGoals(null).Where(goal => !string.IsNullOrEmpty(goal.dipsId) && goal.dipsId == dipsId && goal.ActivationCriteriaMet())];

    public GoalRewardData? GetGoalRewardById(string rewardId)
    {
        var reward = Array.Find(rewardsArray, reward => reward.id == rewardId);
        if (reward == null)
            HOKU.Warn($"unknown reward id: {rewardId}", HOKU.Topic.NONE);
        return reward;
    }

    public List<GoalAnimalRewardData> GetGoalAnimalRewardsById(string rewardId) => [.. animalRewardsArray.Where(reward => reward.id == rewardId)];

    /// <summary>The quests by kind. Where kinds are equal in all else, this order decides.</summary>
    public List<GoalBaseData[]> GetGoalCollectionByType() =>
    [
        completeGamesGoals, winGamesGoals, playGamesGoals, clearCardNumberGoals, winStreakGoals, collectCoinsGoals, collectRedStarsGoals,
        clearSuitGoals, joinClubGoals, timeStarGoals, streakStarGoals, specialEventGoals, collectClubPointsGoals, collectTributeGoals,
        watchAdsGoals, surplusStockGoals, nameChangeGoals, portraitChangeGoals, sanctuaryStreakStarGoals, sanctuaryTimeStarGoals,
    ];

    public void DebugValidateRewardIds()
    {
        var unpaid = GetAllGoals(null).Where(static goal => goal.GetRewardData() == null).ToList();
        foreach (var goal in unpaid)
            Log.Error($"Reward ID: [{goal.rewardId}] does not exist for Goal: [{goal.id}]");
        if (unpaid.Count == 0)
            Log.Error("Reward data ids VALID");
    }

    public void DebugValidateMinRequirements()
    {
        var faults = GetAllGoals(null).OfType<GoalDataExclusive>().SelectMany(FaultsOf).ToList();
        foreach (var fault in faults)
            Log.Error(fault);
        if (faults.Count == 0)
            Log.Error("MinRequirement data is VALID");
    }

    private static IEnumerable<string> FaultsOf(GoalDataExclusive goal)
    {
        if (goal is { minTrack: -1, minIsland: not -1 })
            yield return $"GOAL ID: [{goal.id}] - minIsland MUST equal -1 when minTrack = -1.";
        if (goal is { minTrack: -1, minLevel: not -1 })
            yield return $"GOAL ID: [{goal.id}] - minLevel MUST equal -1 when minTrack = -1.";
        if (goal.minIsland == 0)
            yield return $"GOAL ID: [{goal.id}] - minIsland cannot equal 0 (use -1 for no requirement).";
        if (goal.minLevel == 0)
            yield return $"GOAL ID: [{goal.id}] - minLevel cannot equal 0 (use -1 for no requirement).";
    }
}
