/// <summary>
/// Runs a task through a control action and then a test action, and gathers what each reports so
/// that the two lists can be compared. RunTrial moves CurrentStep along, and AddEntry and
/// AddDelayedEntry use that step to choose the phase that receives an entry, so entries must come
/// while one of the actions runs. A phase is complete once its action has returned and none of its
/// entries is still delayed. When both phases are complete, their entries go to the results handler
/// once.
/// </summary>
public enum MigrationTrialStep
{
    NotRunning = 0,
    Started = 1,
    Control = 2,
    Test = 3,
    WaitingOnDelayedResults = 4,
    Complete = 5,
}

public interface IMigrationTrial
{
    void AddEntry(IResultEntry entry);

    void AddDelayedEntry(IDelayedResultEntry entry);

    MigrationTrialStep CurrentStep { get; }

    void RunTrial();

    string Name { get; }

    void MakeNote(string category, string message, string tag1);
}

public interface IMigrationTrialFactory
{
    IMigrationTrial CreateTrial(string experimentName, string trialName, Action? controlOperation, Action? testOperation,
        IDelayedEntryRepository delayedEntryRepo, IMigrationResultsHandler resultsHandler);
}

public sealed class MigrationTrialFactory : IMigrationTrialFactory
{
    public IMigrationTrial CreateTrial(string experimentName, string trialName, Action? controlOperation, Action? testOperation,
        IDelayedEntryRepository delayedEntryRepo, IMigrationResultsHandler resultsHandler) =>
        new MigrationTrial(experimentName, trialName, controlOperation, testOperation, delayedEntryRepo, resultsHandler);
}

/// <summary>One task done the older way and then the newer one. It ends when everything that both reported has arrived.</summary>
public sealed class MigrationTrial(string experimentName, string trialName, Action? controlOperation, Action? testOperation,
    IDelayedEntryRepository delayedEntryRepo, IMigrationResultsHandler resultsHandler) : IMigrationTrial
{
    private readonly MigrationTrialPhase control = new(MigrationTrialStep.Control);
    private readonly MigrationTrialPhase test = new(MigrationTrialStep.Test);

    public string Name { get; } = trialName;

    public MigrationTrialStep CurrentStep { get; private set; }

    /// <summary>
    /// Null at every step but Control and Test, which is how PhaseForEntries knows that an entry
    /// comes at the wrong time.
    /// </summary>
    private MigrationTrialPhase? CurrentPhase => CurrentStep switch
    {
        MigrationTrialStep.Control => control,
        MigrationTrialStep.Test => test,
        _ => null,
    };

    public void RunTrial()
    {
        if (CurrentStep != MigrationTrialStep.NotRunning)
            throw new InvalidOperationException("Experiment Cannot be run more than once");
        CurrentStep = MigrationTrialStep.Started;
        RunPhase(control, controlOperation);
        RunPhase(test, testOperation);
        // The step leaves Test before the listeners are added, because adding one to a phase that
        // is already complete calls OnPhaseComplete at once. With no delayed entries, the first
        // line below finds both phases complete and hands over the results; the second calls again
        // and returns, since the step is then Complete.
        CurrentStep = MigrationTrialStep.WaitingOnDelayedResults;
        control.OnComplete += OnPhaseComplete;
        test.OnComplete += OnPhaseComplete;
    }

    public void AddEntry(IResultEntry entry) => PhaseForEntries().AddEntry(entry);

    public void AddDelayedEntry(IDelayedResultEntry entry)
    {
        var phase = PhaseForEntries();
        // The step is stored in the entry because CurrentStep will have moved on when
        // IsTagFromTestPhase asks which phase it belonged to.
        entry.PhaseStep = CurrentStep;
        // The phase comes before the repository: if it refuses the entry, no tag is left waiting
        // there.
        phase.AddDelayedEntry(entry);
        delayedEntryRepo.AddDelayedEntry(entry);
    }

    public void MakeNote(string category, string message, string tag1) =>
        MigrationAnalytics.SendMigrationNote(category, message, tag1, CurrentStep.ToString(), experimentName, Name);

    private MigrationTrialPhase PhaseForEntries() =>
        CurrentPhase ?? throw new InvalidOperationException("Cannot Add Entry outside of Phase Operations");

    private void RunPhase(MigrationTrialPhase phase, Action? operation)
    {
        CurrentStep = phase.PhaseStep;
        phase.Start();
        // An exception from the operation is not caught here: End is skipped, RunTrial stops, and
        // the step stays where it was, so the trial cannot be started again.
        operation?.Invoke();
        phase.End();
    }

    private void OnPhaseComplete(MigrationTrialPhase phase)
    {
        if (CurrentStep == MigrationTrialStep.Complete || !control.IsComplete || !test.IsComplete)
            return;
        // What the handler sends must not be recorded here any more.
        CurrentStep = MigrationTrialStep.Complete;
        resultsHandler.HandleResults(new MigrationTrialResults(experimentName, Name, control.GetEntries(), test.GetEntries()));
    }
}

/// <summary>What one way of doing the task reported.</summary>
public sealed class MigrationTrialPhase(MigrationTrialStep phaseStep)
{
    private readonly List<IResultEntry> entries = [];
    private RunState runState;
    private Action<MigrationTrialPhase>? onComplete;

    /// <summary>Whoever comes late is called at once.</summary>
    public event Action<MigrationTrialPhase> OnComplete
    {
        add
        {
            if (IsComplete)
                value(this);
            else
                onComplete += value;
        }
        remove => onComplete -= value;
    }

    public enum RunState
    {
        NotRunning = 0,
        Running = 1,
        WaitingOnDelayedEvents = 2,
        Complete = 3,
    }

    public MigrationTrialStep PhaseStep { get; } = phaseStep;

    public bool IsComplete => runState == RunState.Complete;

    public IReadOnlyList<IResultEntry> GetEntries() => entries;

    public void Start()
    {
        if (runState != RunState.NotRunning)
            throw new InvalidOperationException("Start should not be called more than once");
        runState = RunState.Running;
    }

    public void End()
    {
        if (runState != RunState.Running)
            throw new InvalidOperationException("End should not be called when not running");
        runState = RunState.WaitingOnDelayedEvents;
        CheckCompleteState();
    }

    public void AddEntry(IResultEntry entry)
    {
        if (runState != RunState.Running)
            throw new InvalidOperationException("Entries Cannot be added when phase is not running");
        entries.Add(entry);
    }

    public void AddDelayedEntry(IDelayedResultEntry entry)
    {
        // The cast demands that the entry also implements IResultEntry; DelayedResultEntry
        // implements both.
        AddEntry((IResultEntry)entry);
        entry.OnComplete += _ =>
        {
            // An entry that arrives while the operation still runs needs no check, as End makes
            // one; CheckCompleteState would throw in that state.
            if (runState == RunState.WaitingOnDelayedEvents)
                CheckCompleteState();
        };
    }

    public bool CheckCompleteState()
    {
        if (runState is RunState.NotRunning or RunState.Running)
            throw new InvalidOperationException("CheckCompleteState should not be happening while still running");
        if (IsComplete)
            return true;
        if (entries.Exists(static entry => entry.IsDelayedEntry()))
            return false;
        // The state changes before the listeners are called, because OnPhaseComplete reads
        // IsComplete of both phases. Emptying the list first means that no listener is called
        // twice.
        runState = RunState.Complete;
        var listeners = onComplete;
        onComplete = null;
        listeners?.Invoke(this);
        return true;
    }
}
