public interface IOptInConfig
{
    TimeSpan GetRemainingTime();
}

public interface ICardCreationEntry
{
    EventHubCardType CardType { get; }

    string GoalId { get; }

    IOptInConfig? OptInConfig { get; }

    bool HasOptInConfig();

    bool UsesQuestSnapshot();
}
