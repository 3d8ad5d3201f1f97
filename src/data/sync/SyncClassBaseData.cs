/// <summary>
/// A record whose members are values themselves, each made by its constructor. It needs one without arguments, since records also arrive
/// from the server.
/// </summary>
public abstract class SyncClassBaseData : SyncBaseData
{
    /// <summary>While set, no post waits for a fetch on account of records.</summary>
    public static bool IgnoreSync { get; set; }

    public override bool IsDirty => StorableMembers.ValuesOf(this).Any(static member => member.Value.IsDirty);

    public override bool NeedSyncBeforePost =>
        !IgnoreSync && StorableMembers.ValuesOf(this).Any(static member => member.Value.NeedSyncBeforePost);

    public override ISyncDataValueObserver? VObserver
    {
        get => base.VObserver;
        set
        {
            base.VObserver = value;
            foreach (var (_, member) in StorableMembers.ValuesOf(this))
                member.VObserver = value;
        }
    }

    public void SetAllPrimitiveBaseDataDirty()
    {
        foreach (var (_, member) in StorableMembers.ValuesOf(this))
            (member as SyncPrimitiveBaseData)?.SetDirty();
    }

    public override void TakeBackUnconfirmed()
    {
        foreach (var (_, member) in StorableMembers.ValuesOf(this))
            member.TakeBackUnconfirmed();
    }

    public override void ForgetServer(object? oldServerData = null)
    {
        var left = GetMembers(oldServerData);
        foreach (var (name, member) in StorableMembers.ValuesOf(this))
            member.ForgetServer(left?.GetValueOrDefault(name));
    }

    public override SyncPostDataPair ToPostJsonFormat(bool isGoingToFlush, bool onlyDirtyData)
    {
        var post = StorableMembers.ToPost(this, isGoingToFlush, onlyDirtyData);
        return post.Count == 0 ? new SyncPostDataPair() : new SyncPostDataPair(post);
    }

    public override bool SyncServerData(object? serverData, bool isServerDataOld)
    {
        if (GetMembers(serverData) is not { } members)
        {
            OnServerDataConvertFailed(serverData);
            return false;
        }
        var typeName = (serverData as Dictionary<string, object?>)?.GetValueOrDefault(TYPE_MARK) as string ?? "???";
        foreach (var (key, data) in members)
        {
            if (StorableMembers.Find(this, key, VObserver) is not { } member)
                continue;
            member.SetNamesForDebugging(key, typeName);
            member.SyncServerData(data, isServerDataOld);
        }
        return true;
    }
}
