/// <summary>Hears of every local change of a synchronised value.</summary>
public interface ISyncDataValueObserver
{
    void SyncDataLocalValueChanged();
}

/// <summary>A value of a synchronised document. The names of these classes go into the documents.</summary>
[NotBuilt]
public abstract partial class SyncBaseData : IStorable
{
    public const string TYPE_MARK = "_t_";
    public const string VALUE_MARK = "_v_";
    public const string REAL_VALUE_MARK = "data";

    public virtual ISyncDataValueObserver? VObserver { get; set; }

    public virtual IStorable Clone() => (IStorable)MemberwiseClone();
}

public abstract partial class SyncPrimitiveBaseData : SyncBaseData
{
    public bool isDirty;

    protected void Changed()
    {
        isDirty = true;
        VObserver?.SyncDataLocalValueChanged();
    }
}
