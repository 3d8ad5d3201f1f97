/// <summary>
/// Looks up the goals of special events by id and answers the feature's level gate with fixed
/// values, not met and 0, whatever featureLevelRequirement holds.
/// </summary>
[GameService]
public interface IGoalDataDB
{
    bool FeatureLevelRequirementMet();

    int FeatureUnlocksAfterWinningLevel();
}

[NotBuilt]
public partial class GoalDataDB : DataAsset, IGoalDataDB
{
    public bool DAILY_QUESTS_ENABLED;
    public bool CLUB_QUESTS_ENABLED;
    public int featureLevelRequirement;
    public GoalSpecialEventData[] specialEventGoals = [];

    public static GoalDataDB? Inst => LorvaneGlobals.Inst?.goalDb;

    public int FeatureLevelRequirement => featureLevelRequirement;

    public bool FeatureLevelRequirementMet() => false;

    public int FeatureUnlocksAfterWinningLevel() => 0;

    /// <summary>
    /// Gives null for an unknown id, and the first entry if two share an id.
    /// </summary>
    public GoalSpecialEventData? GetGoalById(string id) => specialEventGoals.FirstOrDefault(goal => goal.id == id);
}
