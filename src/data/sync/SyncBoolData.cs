/// <summary>A flag that can be turned on and never off.</summary>
public partial class SyncBoolData : SyncPrimitiveBaseData
{
    public bool enabled;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (value)
                _FORCE_CHANGE_VALUE(true);
        }
    }

    public void _FORCE_CHANGE_VALUE(bool value)
    {
        if (enabled == value)
            return;
        enabled = value;
        Changed();
    }
}
