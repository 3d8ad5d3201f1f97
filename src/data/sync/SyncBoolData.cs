/// <summary>A flag that can be turned on and never off.</summary>
public class SyncBoolData : SyncPrimitiveBaseData
{
    public bool enabled;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (value && !enabled)
                _FORCE_CHANGE_VALUE(true);
        }
    }

    /// <summary>Can turn it off, until the server turns it on again.</summary>
    public void _FORCE_CHANGE_VALUE(bool value)
    {
        enabled = value;
        isDirty = true;
        TellObserver();
    }

    public override SyncPostDataPair ToPostJsonFormat(bool isGoingToFlush, bool onlyDirtyData) =>
        onlyDirtyData && !isDirty ? new SyncPostDataPair() : new SyncPostDataPair(Wrap(typeof(SyncBoolData), enabled));

    public override bool SyncServerData(object? serverData, bool isServerDataOld)
    {
        if (!TryReadEnveloped<bool>(serverData, "Boolean", out var value))
            return false;
        // On here and off there: it is posted again.
        isDirty = enabled && !value.Value;
        enabled |= value.Value;
        return true;
    }

    public override void ForgetServer(object? oldServerData = null) => isDirty = enabled;

    public override void OnSerialize(GamePrefs.SerializationHelper helper)
    {
        base.OnSerialize(helper);
        helper.SerializeField(nameof(enabled), enabled, false);
    }
}
