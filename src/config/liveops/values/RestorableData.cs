namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Puts back what one write has replaced.</summary>
public sealed record RestorableData(EntryInfo Entry, object? Target, object? ValueForRestore)
{
    public void Restore() => Entry.Revert(Target, ValueForRestore);

    /// <summary>The same for the target's copy, if it is among these.</summary>
    public RestorableData? In(IReadOnlyDictionary<object, object> copies) =>
        Target != null && copies.TryGetValue(Target, out var copy) ? new RestorableData(Entry, copy, Entry.FormerIn(copies, ValueForRestore)) : null;
}
