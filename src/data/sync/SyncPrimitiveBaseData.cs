/*
 * Shares the dirty flag, its storage and the reading of enveloped values among the values without
 * parts. A subclass may decide IsDirty by other means, as SyncIntData does with its pending step.
 */
using System.Diagnostics.CodeAnalysis;

/// <summary>A value without parts.</summary>
public abstract class SyncPrimitiveBaseData : SyncBaseData, IStorableCustomSerialized
{
    public bool isDirty;

    public override bool IsDirty => isDirty;

    public void SetDirty() => isDirty = true;

    public virtual void OnSerialize(GamePrefs.SerializationHelper helper) => helper.SerializeField(nameof(isDirty), isDirty, false);

    /// <summary>What the server says of a value that always comes in an envelope.</summary>
    protected bool TryReadEnveloped<T>(object? serverData, string kind, [NotNullWhen(true)] out T? value) where T : struct
    {
        // Matches the exact type without converting: a boxed long is no int and counts as a
        // failure.
        value = TryGetContent(serverData, out var content) && content.GetValueOrDefault(REAL_VALUE_MARK) is T found ? found : null;
        if (value != null)
            return true;
        HOKU.Warn($"server data type {kind} doesn't have value", HOKU.Topic.SYNC_DATA);
        OnServerDataConvertFailed(serverData);
        return false;
    }
}
