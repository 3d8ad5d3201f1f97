/// <summary>How one kind of event tells a chain how far the player is.</summary>
public interface IChainedEventsProgressionService
{
    /// <param name="prerequisiteEventConfig">The task in several steps that has to be done before this one.</param>
    bool IsEventInProgress(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig);

    bool IsEventCompleted(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig);

    bool IsEventFailed(IOptInConfig eventConfig, IOptInConfig? prerequisiteEventConfig);
}

public interface IChainedSequentialEventProgressionService : IChainedEventsProgressionService;

public interface IChainedScavengerEventProgressionService : IChainedEventsProgressionService
{
    void CheckAndSetCurrentGoalId(List<IEventQuestHubConfig> questConfigs);

    void SetCurrentGoalQuests(List<IEventQuestHubConfig> questConfigs);
}

public interface IChainedZuvEventProgressionService : IChainedEventsProgressionService
{
    bool IsChainedZuvEventOptedIn(string eventId, IOptInConfig? eventConfig);
}

public interface IChainedEventsProgressionSyncBase : IChainedEventsProgressionService;

public interface IChainedStarBonusEventProgressionService
{
    bool IsEventInProgress(string chainedEventId, IChainedEventV2Config currEventConfig);

    bool IsEventCompleted(string chainedEventId, EventState currEventState, IChainedEventV2Config currEventConfig);

    bool IsEventFailed(string chainedEventId, EventState currEventState, IChainedEventV2Config currEventConfig);
}
