public interface IFriendCenterSyncNamespace
{
    bool HasViewedUnlock { get; }

    bool HasViewedTutorial { get; }

    void FlushData();

    void UnlockHasBeenViewed();

    void TutorialHasBeenViewed();
}

/// <summary>What the player has been shown of the friend centre.</summary>
public sealed class FriendCenterSyncNamespace : SyncDataPlayerNamespace, IFriendCenterSyncNamespace
{
    private static FriendCenterSyncNamespace? inst;

    public SyncPrimitiveData<bool> hasViewedUnlock = new();
    public SyncPrimitiveData<bool> hasViewedTutorial = new();

    private IFriendCenterPlayerData? playerData;

    public static FriendCenterSyncNamespace Inst => Loaded(ref inst);

    public IFriendCenterPlayerData PlayerData => playerData ??= new FriendCenterPlayerData(this);

    public bool HasViewedUnlock => hasViewedUnlock.Data;

    public bool HasViewedTutorial => hasViewedTutorial.Data;

    public void FlushData() => Flush(null);

    public void UnlockHasBeenViewed() => hasViewedUnlock.Data = true;

    public void TutorialHasBeenViewed() => hasViewedTutorial.Data = true;
}

public interface IFriendCenterPlayerData
{
    void ViewedUnlock();

    void ViewedTutorial();
}

/// <summary>Notes each of them once.</summary>
public sealed class FriendCenterPlayerData(IFriendCenterSyncNamespace syncData) : IFriendCenterPlayerData
{
    public void ViewedUnlock() => Note(syncData.HasViewedUnlock, syncData.UnlockHasBeenViewed);

    public void ViewedTutorial() => Note(syncData.HasViewedTutorial, syncData.TutorialHasBeenViewed);

    private void Note(bool isKnown, Action note)
    {
        if (isKnown)
            return;
        note();
        syncData.FlushData();
    }
}
