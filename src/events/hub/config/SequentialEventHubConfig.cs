/// <summary>Quests one after the other, the last with the best reward.</summary>
public interface ISequentialEventHubConfig : IOptInConfig
{
    string FirstHalfChallengeImageUrl { get; }

    string SecondHalfChallengeImageUrl { get; }

    string FinalChallengeImageUrl { get; }

    string IconImageUrl { get; }

    string LayoutKey { get; }

    bool HasGoals(int minGoals);

    bool DoesContainGoal(string id);

    int GetNumGoals();

    int GetGoalIndex(string goalId);

    string? GetFirstGoalId();

    string GetNextGoalId(string goalId);

    string? GetFinalGoalId();

    string[] Goals { get; }
}

public class SequentialEventHubConfig : OptInConfig, ISequentialEventHubConfig
{
    public string firstHalfChallengeImageUrl = "";
    public string secondHalfChallengeImageUrl = "";
    public string finalChallengeImageUrl = "";
    public string iconImageUrl = "";
    public string layoutKey = "";
    public string[] goals = [];

    public string FirstHalfChallengeImageUrl => firstHalfChallengeImageUrl;

    public string SecondHalfChallengeImageUrl => secondHalfChallengeImageUrl;

    public string FinalChallengeImageUrl => finalChallengeImageUrl;

    public string IconImageUrl => iconImageUrl;

    public string LayoutKey => layoutKey;

    public string[] Goals => goals;

    public bool HasGoals(int minGoals) => goals.Length >= minGoals;

    public bool DoesContainGoal(string id) => goals.Contains(id);

    public int GetNumGoals() => goals.Length;

    public int GetGoalIndex(string goalId) => Array.IndexOf(goals, goalId);

    public string? GetFirstGoalId() => goals.FirstOrDefault();

    public string? GetFinalGoalId() => goals.LastOrDefault();

    /// <summary>Nothing behind the last.</summary>
    public string GetNextGoalId(string goalId) => goals.SkipWhile(goal => goal != goalId).ElementAtOrDefault(1) ?? "";

    public SequentialEventHubConfig Clone()
    {
        var copy = (SequentialEventHubConfig)MemberwiseClone();
        copy.goals = [.. goals];
        return copy;
    }
}

public interface ISequentialEventConfigValidator
{
    bool IsSequentialEventValid(ISequentialEventHubConfig config, List<IEventQuestHubConfig> sequentialEventGoals);
}

/// <summary>Each goal needs its record in the hub and its quest.</summary>
public class SequentialEventConfigValidator(IGoalDataDB goalDataDB) : ISequentialEventConfigValidator
{
    public bool IsSequentialEventValid(ISequentialEventHubConfig config, List<IEventQuestHubConfig> sequentialEventGoals) =>
        config.HasGoals(1) && config.Goals.All(goal => sequentialEventGoals.Exists(quest => quest.QuestId == goal) && goalDataDB.HasGoalWithId(goal));
}
