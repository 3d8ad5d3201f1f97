/// <summary>The event hub's settings. Until it is built the hub is locked.</summary>
[GameService]
public interface IEventHubFeatureConfig
{
    bool IsEnabled();

    int GetUnlockLevel();

    int FeatureUnlocksAfterWinningLevel();

    bool ShouldShowUnlockFtue();

    bool ShouldShowQuestTutorialOnMainUI(IQuestDisplaySnapshot? dailyQuestSnapshot);

    bool InGameEventInfoEnabled();

    bool IsProgressCounterEnabled();

    bool IsPowerStreakEventEnabled();

    IIntroEventConfig? GetIntroEventConfig();
}

public interface IIntroEventConfig
{
    bool IsIntroEvent(string eventId);

    bool IsIntroEventGoal(string? goalId);
}
