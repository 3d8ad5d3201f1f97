/// <summary>What a dictionary and a list of values share.</summary>
public abstract class SyncCollectionData : SyncBaseData, IStorableCustomSerialized
{
    public SyncInternalDict dict;

    protected SyncCollectionData()
    {
        dict = new SyncInternalDict();
        dict.OnServerDataConvertFailed += OnServerDataConvertFailed;
    }

    public int Count => dict.Count;

    public override bool IsDirty => dict.IsDirty;

    public override ISyncDataValueObserver? VObserver
    {
        get => base.VObserver;
        set
        {
            base.VObserver = value;
            dict.UpdateDataObservers(value);
        }
    }

    public override SyncPostDataPair ToPostJsonFormat(bool isGoingToFlush, bool onlyDirtyData) =>
        onlyDirtyData && !IsDirty ? new SyncPostDataPair() : new SyncPostDataPair(dict.ToPostJsonFormat(isGoingToFlush, onlyDirtyData));

    public override bool SyncServerData(object? serverData, bool isServerDataOld) => dict.SyncServerData(serverData, isServerDataOld);

    public override void TakeBackUnconfirmed()
    {
        foreach (var key in dict.Keys)
            dict[key]?.TakeBackUnconfirmed();
    }

    public override void ForgetServer(object? oldServerData = null) => dict.ForgetServer(oldServerData);

    public override IStorable Clone()
    {
        var copy = (SyncCollectionData)base.Clone();
        copy.dict.OnServerDataConvertFailed += copy.OnServerDataConvertFailed;
        return copy;
    }

    public void OnSerialize(GamePrefs.SerializationHelper helper) => helper.SerializeField(nameof(dict), dict, null);
}
