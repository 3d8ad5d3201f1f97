/// <summary>
/// Lists the cards for a player below the level cutoff of the first event, and decides whether he
/// sees only those or the whole hub. The intro creator uses the shared list methods with a filter
/// for intro events; it activates sequences on offer instead of returning them as cards. The master
/// creator asks it first and turns to the full creator when the intro rules do not apply or yield
/// nothing, unless the new intro island is active. Listing the intro cards can therefore change the
/// player's goals and is more than a query.
/// </summary>
public interface IEventHubCardCreatorForIntroEvent : IEventHubCardCreator
{
    bool NeedsToCompleteIntroEventIfOneExists();

    bool NeedsToCompleteIntroEvent();

    bool HasAnyActiveIntroEventToCompleteForNewOnboarding();
}

/// <summary>The hub of a new player who has his first event before him. He joins it by himself.</summary>
public sealed class EventHubCardCreatorForIntroEvent(EventHubCardSources sources) : EventHubCardCreatorBase(sources), IEventHubCardCreatorForIntroEvent
{
    /// <summary>
    /// Searched for anywhere in a goal id, with exact case.
    /// </summary>
    private const string NewPlayersMark = "unpf";

    /// <summary>
    /// The cutoff itself is outside: with a cutoff of 10, level 9 counts as below and level 10 does
    /// not.
    /// </summary>
    private bool IsBelowCutoff => _sources.App.GetUnlockedLevel(0) < Config.GetIntroEventConfig().ShowOnlyIntroCutoffLevel;

    public List<CardCreationEntry> GetAllCardCreationEntries(bool getManualOptInEntries, bool getNonEventEntries,
        GameStateEventHubProgressScreenParams? progressScreenParams)
    {
        if (!ShouldShowEventCards())
            return [];
        // Comes before the progress entries are gathered, so that a quest started here can already
        // be among them. The offers are a finished list, which the activation cannot disturb while
        // it is walked through. The cast relies on offers made from sequential configurations.
        foreach (var offer in GetSeqentialEventOptInEntries(EventConfigFilter.OnlyIntroEvents))
            _sources.Goals.ActivateSpecialEventOptInGoal(((ISequentialEventHubConfig)offer.OptInConfig!).GetFirstGoalId());
        return
        [
            .. GetSequentialEventProgressEntries(EventConfigFilter.OnlyIntroEvents), .. GetPickYourEventEntries(EventConfigFilter.OnlyIntroEvents),
            .. GetEventQuestEntries(EventConfigFilter.OnlyIntroEvents), .. GetMultiplierEventEntries(),
        ];
    }

    /// <summary>
    /// Looks only at settings and level, so it can be true when there is no intro event at all.
    /// </summary>
    public bool NeedsToCompleteIntroEventIfOneExists() =>
        Config.IsEnabled() && Config.GetIntroEventConfig().ShouldCheckToComplete && IsBelowCutoff;

    /// <summary>
    /// Lists the cards to count them, and so also activates the offered goals. The cheaper check
    /// comes first and prevents that for players who are past the intro.
    /// </summary>
    public bool NeedsToCompleteIntroEvent() => NeedsToCompleteIntroEventIfOneExists() && GetAllCardCreationEntries(false, false, null).Count > 0;

    /// <summary>
    /// Looks at the first entry alone, with offers ahead of running sequences; with no entry the
    /// answer is false. Unlike the full listing it activates nothing.
    /// </summary>
    public bool HasAnyActiveIntroEventToCompleteForNewOnboarding() => LorvaneOnboardingConfig.IsNewOnboardingPath() && IsBelowCutoff
        && GetSeqentialEventOptInEntries(EventConfigFilter.OnlyIntroEvents).Concat(GetSequentialEventProgressEntries(EventConfigFilter.OnlyIntroEvents))
            .FirstOrDefault()?.GoalId.Contains(NewPlayersMark, StringComparison.Ordinal) == true;
}

/// <summary>Chooses between the first event and the whole hub.</summary>
public sealed class MasterEventHubCardCreator(EventHubCardCreator cardCreator, IEventHubCardCreatorForIntroEvent cardCreatorForFirstEvent,
    ILorvaneOnboardingConfig onboardingConfig) : IEventHubCardCreator
{
    public List<CardCreationEntry> GetAllCardCreationEntries(bool getManualOptInEntries, bool getNonEventEntries,
        GameStateEventHubProgressScreenParams? progressScreenParams)
    {
        if (cardCreatorForFirstEvent.NeedsToCompleteIntroEventIfOneExists())
        {
            var entries = cardCreatorForFirstEvent.GetAllCardCreationEntries(getManualOptInEntries, getNonEventEntries, progressScreenParams);
            // An empty list is final only on the new intro island. Otherwise the player gets the
            // whole hub instead of an empty one.
            if (entries.Count > 0 || onboardingConfig.IsNewIntroIslandActive())
                return entries;
        }
        return cardCreator.GetAllCardCreationEntries(getManualOptInEntries, getNonEventEntries, progressScreenParams);
    }

    /// <summary>
    /// Goes straight to the full creator, without the intro check.
    /// </summary>
    public List<CardCreationEntry> GetMultiplierEventEntries() => cardCreator.GetMultiplierEventEntries();
}
