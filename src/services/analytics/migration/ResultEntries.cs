/// <summary>One thing that a trial reported.</summary>
public interface IResultEntry
{
    /// <summary>Only entries of the same context are compared.</summary>
    string GetContext();

    IReadOnlyDictionary<string, object?> GetData();

    bool IsDelayedEntry();
}

public abstract class ImmediateResultEntry : IResultEntry
{
    public abstract string GetContext();

    public abstract IReadOnlyDictionary<string, object?> GetData();

    public bool IsDelayedEntry() => false;
}

/// <summary>Keeps the values as they are now.</summary>
public sealed class DictionaryEntry(string context, IDictionary<string, object?>? data = null) : ImmediateResultEntry
{
    /// <summary>
    /// The pairs are copied, so later additions to the caller's dictionary do not show here, but an
    /// object held as a value is still shared. Null gives an empty dictionary.
    /// </summary>
    private readonly OrderedDictionary<string, object?> data = new(data ?? new Dictionary<string, object?>());

    public override string GetContext() => context;

    public override IReadOnlyDictionary<string, object?> GetData() => data;
}

/// <summary>Stands for something that is still on its way; its tag is the object that will arrive.</summary>
public interface IDelayedResultEntry
{
    object Tag { get; }

    event Action<DelayedResultEntry> OnComplete;

    void Complete(IResultEntry entry);

    MigrationTrialStep PhaseStep { get; set; }
}

public sealed class DelayedResultEntry(object tag) : IDelayedResultEntry, IResultEntry
{
    private const string Unfulfilled = "Unfulfilled Delayed Entry";

    /// <summary>
    /// Shared by all entries that still wait, so it must not be changed.
    /// </summary>
    private static readonly Dictionary<string, object?> NoData = new() { ["Error"] = Unfulfilled };

    private IResultEntry? internalEntry;
    private Action<DelayedResultEntry>? onComplete;

    public event Action<DelayedResultEntry> OnComplete
    {
        add
        {
            if (internalEntry != null)
                value(this);
            else
                onComplete += value;
        }
        remove => onComplete -= value;
    }

    public object Tag { get; } = tag;

    public MigrationTrialStep PhaseStep { get; set; }

    /// <summary>
    /// Can be called once; a second call throws. The inner entry is set before the listeners run,
    /// because a waiting phase then asks IsDelayedEntry and must get the new answer.
    /// </summary>
    public void Complete(IResultEntry entry)
    {
        if (internalEntry != null)
            throw new InvalidOperationException("Delayed Entry has already been completed");
        internalEntry = entry;
        var listeners = onComplete;
        onComplete = null;
        listeners?.Invoke(this);
    }

    public string GetContext() => internalEntry?.GetContext() ?? Unfulfilled;

    public IReadOnlyDictionary<string, object?> GetData() => internalEntry?.GetData() ?? NoData;

    /// <summary>
    /// True until Complete is called, and afterwards whatever the inner entry says: false for a
    /// DictionaryEntry, for example.
    /// </summary>
    public bool IsDelayedEntry() => internalEntry?.IsDelayedEntry() ?? true;
}

public interface IDelayedEntryRepository
{
    void AddDelayedEntry(IDelayedResultEntry entry);

    bool HasTag(object tag);

    void ConcludeDelayedEntry(object tag, IResultEntry entry);

    bool IsTagFromTestPhase(object tag);

    int NumDanglingTags { get; }
}

/// <summary>What has been announced and has not arrived. Tags are told apart as objects, not by what they hold.</summary>
public sealed class DelayedEntryRepository : IDelayedEntryRepository
{
    private readonly Dictionary<object, IDelayedResultEntry> resultEntryLookup = new(ReferenceEqualityComparer.Instance);

    public int NumDanglingTags => resultEntryLookup.Count;

    /// <summary>
    /// A second entry with the same tag object takes the place of the first.
    /// </summary>
    public void AddDelayedEntry(IDelayedResultEntry entry) => resultEntryLookup[entry.Tag] = entry;

    public bool HasTag(object tag) => resultEntryLookup.ContainsKey(tag);

    public void ConcludeDelayedEntry(object tag, IResultEntry entry)
    {
        // The tag is removed before the entry is completed, so listeners already see it gone from
        // HasTag and NumDanglingTags. Concluding the same tag again throws.
        if (!resultEntryLookup.Remove(tag, out var waiting))
            throw new ArgumentException($"Unknown tag {tag}, may be duplicate. Please check HasTag");
        waiting.Complete(entry);
    }

    /// <summary>
    /// Answers only while the tag is waiting. After ConcludeDelayedEntry it is false even for a tag
    /// of the test phase, so ask first.
    /// </summary>
    public bool IsTagFromTestPhase(object tag) => resultEntryLookup.TryGetValue(tag, out var entry) && entry.PhaseStep == MigrationTrialStep.Test;
}

public sealed record MigrationTrialResults(string ExperimentName, string TrialName, IReadOnlyList<IResultEntry> ControlEntries,
    IReadOnlyList<IResultEntry> TestEntries, string? GivenResultId = null)
{
    /// <summary>
    /// Fixed at construction: the given id, or a new one if that is null. A copy made with "with"
    /// keeps this id, even if GivenResultId is changed in it.
    /// </summary>
    public string ResultId { get; } = GivenResultId ?? Guid.NewGuid().ToString();
}
