/*
 * Holds one value and a flag that says whether it differs from what the server is known to have.
 * Setting Data raises the flag, and ToPostJsonFormat sends the bare value but leaves the flag up,
 * since a post may get lost. SyncServerData lowers it when the server returns the same value.
 */
using System.Globalization;

/// <summary>A plain value: a number, a truth value or a text. A local change wins until the server has it.</summary>
public class SyncPrimitiveData<T> : SyncPrimitiveBaseData
{
    public T? data;

    public SyncPrimitiveData()
    {
    }

    /// <summary>
    /// Goes through the setter, so a value other than the default starts dirty: 5 does, 0 does not.
    /// </summary>
    public SyncPrimitiveData(T value) => Data = value;

    public T? Data
    {
        get => data;
        set
        {
            // Enums, decimal and DateTime are not primitive to the runtime and are refused with an
            // exception before anything changes.
            if (value is not (null or string) && !value.GetType().IsPrimitive)
                throw Refuse(value.GetType());
            // Only ever raised here: going from 5 to 6 and back to 5 leaves it dirty.
            isDirty |= !EqualityComparer<T>.Default.Equals(data, value);
            data = value;
            TellObserver();
        }
    }

    public override SyncPostDataPair ToPostJsonFormat(bool isGoingToFlush, bool onlyDirtyData) =>
        onlyDirtyData && !isDirty ? new SyncPostDataPair() : new SyncPostDataPair(data);

    public override bool SyncServerData(object? serverData, bool isServerDataOld)
    {
        if (isServerDataOld)
            return true;
        if (!TryRead(serverData, out var value))
        {
            OnServerDataConvertFailed(serverData);
            return false;
        }
        // With a local change to 7, a server value of 5 is ignored and 7 lowers the flag. Without
        // a local change, 5 is taken over.
        if (EqualityComparer<T>.Default.Equals(data, value))
            isDirty = false;
        else if (!isDirty)
            data = value;
        return true;
    }

    public override void ForgetServer(object? oldServerData = null)
    {
        T? left = default;
        // Dirty if the old copy can't be read or differs from data. Without an old copy, data is
        // compared with the default of T.
        isDirty = oldServerData != null && !TryRead(oldServerData, out left) || !EqualityComparer<T>.Default.Equals(data, left);
    }

    public override void OnSerialize(GamePrefs.SerializationHelper helper)
    {
        base.OnSerialize(helper);
        helper.SerializeField(nameof(data), data, default);
    }

    /// <summary>It comes bare, or in an envelope inside a collection.</summary>
    private static bool TryRead(object? serverData, out T? value)
    {
        value = default;
        var problem = "";
        try
        {
            // A bare null reads as null for a text, but fails for a number or truth value.
            if (serverData is not Dictionary<string, object?>)
            {
                value = (T?)Convert.ChangeType(serverData, typeof(T), CultureInfo.InvariantCulture);
                return true;
            }
            if (TryGetContent(serverData, out var content) && content.TryGetValue(REAL_VALUE_MARK, out var inner))
            {
                value = (T?)Convert.ChangeType(inner, typeof(T), CultureInfo.InvariantCulture);
                return true;
            }
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException or OverflowException)
        {
            problem = exception.Message;
        }
        HOKU.Error($"{problem} On Convert Server Data Failed", HOKU.Topic.SYNC_DATA);
        return false;
    }

    private static FormatException Refuse(Type type)
    {
        var message = $"Non-primitive type, non-string is not supported here! Type: {type.Name}";
        HOKU.Error(message, HOKU.Topic.SYNC_DATA);
        return new FormatException(message);
    }
}
