/// <summary>Posts what an earlier run of the game left unsent or unconfirmed.</summary>
public sealed class SyncDataRecovery
{
    public static SyncDataRecovery Inst { get; } = new();

    public void RecoverLocalChange()
    {
        foreach (var one in LorvaneSyncNamespaces.GetAllNamespaces())
            if (one.HasDataToPost(true, false))
                one.Flush(null);
    }
}
