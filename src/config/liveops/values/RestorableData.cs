namespace Jorn.V1_1.LiveOpsFramework;

/// <summary>Puts back what one write has replaced.</summary>
public sealed record RestorableData(EntryInfo Entry, object? Target, object? ValueForRestore)
{
    public void Restore() => Entry.Revert(Target, ValueForRestore);
}
