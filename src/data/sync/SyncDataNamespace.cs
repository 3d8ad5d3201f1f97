/// <summary>One synchronised document. It is named after its class; its values are the fields that its constructor makes.</summary>
[NotBuilt]
public abstract partial class SyncDataNamespace : IStorableRootWithPriority, ISyncDataValueObserver
{
    public event Action? onSyncServerDataComplete;

    protected bool autosaveWhenDataChanged = true;

    public virtual string Namespace => GetType().ToString();

    public abstract string? Uuid { get; }

    public virtual void GetInfo(out string KEY) => KEY = Namespace;

    public virtual void GetPriorityInfo(out float secondsBetweenFlushes) => secondsBetweenFlushes = CommonSecondsBetweenFlushesValues.Normal;

    public virtual IStorable Clone() => (IStorable)MemberwiseClone();

    public virtual void SyncDataLocalValueChanged()
    {
    }

    public virtual void PostDeserilization()
    {
    }

    public void SaveToLocal()
    {
    }

    public void QueueFlush()
    {
    }

    public void Flush() => Flush(null);

    public virtual void Flush(Action<bool, string?>? handler) => handler?.Invoke(true, null);

    public virtual void ClearData()
    {
    }

    public static void StaticCleanup()
    {
    }

    protected void RaiseSyncServerDataComplete() => onSyncServerDataComplete?.Invoke();

    /// <summary>The document of a class, loaded on its first use.</summary>
    protected static T Loaded<T>(ref T? inst) where T : SyncDataNamespace
    {
        if (inst is not null)
            return inst;
        GamePrefs.Inst.Load(ref inst);
        inst!.PostDeserilization();
        return inst;
    }
}

/// <summary>A document that belongs to the player.</summary>
public abstract partial class SyncDataPlayerNamespace : SyncDataNamespace
{
    public override string? Uuid => PlayerData.GetPlayerData().userId;
}

/// <summary>A document that belongs to the player's club.</summary>
public abstract partial class SyncDataClubNamespace : SyncDataNamespace;
