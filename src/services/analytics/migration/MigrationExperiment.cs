/// <summary>
/// Runs an older action (control) and a newer one (test) as a trial, one trial at a time for each
/// experiment. RunTrial builds the trial, publishes it as Current while it runs and clears it
/// afterwards, so code called from either action can ask which step it is in. Entries whose data
/// comes later are kept in a repository that outlives the trial, and are concluded by tag when the
/// data arrives. The generic class adds static access through the experiment service.
/// </summary>
public interface IMigrationExperiment
{
    string Name { get; }

    void RunTrial(string trialName, Action control, Action test);

    IMigrationTrial? Current { get; }

    TrialState ConfigTrialStateIfNoConfig { get; }

    void MakeNote(string category, string message, string tag1, string tag2);
}

/// <summary>Runs its trials one at a time. Their results may come long after.</summary>
public abstract class MigrationExperiment(IMigrationResultsHandler resultsHandler, IDelayedEntryRepository? delayedEntryRepository = null)
    : IMigrationExperiment
{
    /// <summary>
    /// On the right the name means the constructor parameter, but in the methods it means this
    /// field, which is never null.
    /// </summary>
    private readonly IDelayedEntryRepository delayedEntryRepository = delayedEntryRepository ?? new DelayedEntryRepository();
    private readonly IMigrationTrialFactory trialFactory = new MigrationTrialFactory();

    public IMigrationTrial? Current { get; private set; }

    public virtual TrialState ConfigTrialStateIfNoConfig => TrialState.Disabled;

    public abstract string Name { get; }

    public int NumDanglingTags => delayedEntryRepository.NumDanglingTags;

    public virtual void RunTrial(string trialName, Action control, Action test)
    {
        // Nested trials are refused here. MigrationExperimentService checks Current beforehand and
        // runs the control action instead, so this only meets direct callers.
        if (Current != null)
            throw new InvalidOperationException(
                $"An Experiment cannot run two trials at once, currently running {Current.Name}, in {Current.CurrentStep} step.");
        try
        {
            Current = trialFactory.CreateTrial(Name, trialName, control, test, delayedEntryRepository, resultsHandler);
        }
        catch (Exception exception)
        {
            HOKU.Error("No migration trial could be made", HOKU.Topic.ANALYTICS, exception);
            // The work itself must still be done when no trial can be built. Current was not
            // assigned, so the next trial can start normally.
            control();
            return;
        }
        try
        {
            Current.RunTrial();
        }
        finally
        {
            // Cleared also when the trial throws; otherwise every later call would be refused as a
            // second trial. The exception still reaches the caller.
            Current = null;
        }
    }

    public void MakeNote(string category, string message, string tag1, string tag2) =>
        MigrationAnalytics.SendMigrationNote(category, message, tag1, tag2, Name, "");

    public void AddDelayedEntry(IDelayedResultEntry entry) => delayedEntryRepository.AddDelayedEntry(entry);

    public bool HasTag(object tag) => delayedEntryRepository.HasTag(tag);

    public bool IsTagFromTestPhase(object tag) => delayedEntryRepository.IsTagFromTestPhase(tag);

    /// <summary>
    /// An unknown tag is logged and ignored rather than thrown, so a late or repeated result does
    /// not break the sender.
    /// </summary>
    public void ConcludeDelayedEntry(object tag, IResultEntry entry)
    {
        if (HasTag(tag))
            delayedEntryRepository.ConcludeDelayedEntry(tag, entry);
        else
            HOKU.Error($"Unknown Delayed Entry Tag {tag} for experiment {Name}", HOKU.Topic.ANALYTICS);
    }
}

/// <summary>An experiment that is registered as <typeparamref name="T"/>.</summary>
public abstract class MigrationExperiment<T>(IMigrationResultsHandler resultsHandler, IDelayedEntryRepository? delayedEntryRepository = null)
    : MigrationExperiment(resultsHandler, delayedEntryRepository) where T : class
{
    /// <summary>
    /// Null when the service is missing or nothing is registered for T, so callers have to handle
    /// both as "no experiment".
    /// </summary>
    public static T? Inst => Locator.Inst.GetService<IMigrationExperimentService>()?.GetExperiment<T>();

    public static IMigrationTrial? CurrentTrial => Locator.Inst.GetService<IMigrationExperimentService>()?.GetCurrentTrial<T>();

    public static bool IsInTestPhase => CurrentTrial is { CurrentStep: MigrationTrialStep.Test };
}
