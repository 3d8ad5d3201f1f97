/// <summary>Who the player's friends are and whose answer is awaited. Own changes show at once; the next answer of the server replaces them.</summary>
public interface IFriendshipTracker
{
    event Action? Changed;

    /// <summary>The server has said who they are. Before that nobody can tell whether there are any.</summary>
    bool IsTold { get; }

    void UpdateFriendships();

    void LocallyChangeFriendship(ILorvaneFriendshipModel change);

    /// <summary>The two stand to each other again as they did before a change; null for strangers.</summary>
    void TakeBackChange(string tuid, ILorvaneFriendshipModel? before);

    ILorvaneFriendshipModel? GetFriendshipModelForTuid(string tuid);

    List<ILorvaneFriendshipModel> GetConfirmedFriends();

    List<ILorvaneFriendshipModel> GetPendingFriends();

    /// <summary>The invites that the player sent, or those that he got.</summary>
    List<ILorvaneFriendshipModel> GetPendingFriendsByOrigin(bool isPlayerOrigin);

    List<string> GetConfirmedFriendIds();

    List<string> GetPendingFriendIds();
}

public sealed class FriendshipTracker(IFriendCenterFriendshipsUpdater updater, IPlayerDataService playerData) : IFriendshipTracker
{
    private readonly ClientFriendshipList _confirmedFriends = new(FriendshipStatus.CONFIRMED, updater, playerData);
    private readonly ClientFriendshipList _pendingFriends = new(FriendshipStatus.PENDING, updater, playerData);

    public event Action? Changed;

    public bool IsTold { get; private set; }

    public void UpdateFriendships()
    {
        IsTold = true;
        _confirmedFriends.Refresh();
        _pendingFriends.Refresh();
        Changed?.Invoke();
    }

    public void LocallyChangeFriendship(ILorvaneFriendshipModel change)
    {
        var status = change.GetFriendshipStatus();
        if (status == FriendshipStatus.CONFIRMED)
            _confirmedFriends.LocallyAddFriendship(change);
        else if (status == FriendshipStatus.PENDING)
            _pendingFriends.LocallyAddFriendship(change);
        if (status == FriendshipStatus.ENDED)
            _confirmedFriends.LocallyRemoveFriendship(change.GetOtherUserId(playerData.UserId));
        else if (status == FriendshipStatus.CONFIRMED || status == FriendshipStatus.REJECTED || status == FriendshipStatus.CANCELED)
            _pendingFriends.LocallyRemoveFriendship(change.GetOtherUserId(playerData.UserId));
        Changed?.Invoke();
    }

    public void TakeBackChange(string tuid, ILorvaneFriendshipModel? before)
    {
        _confirmedFriends.LocallyRemoveFriendship(tuid);
        _pendingFriends.LocallyRemoveFriendship(tuid);
        if (before != null)
            LocallyChangeFriendship(before);
        else
            Changed?.Invoke();
    }

    public ILorvaneFriendshipModel? GetFriendshipModelForTuid(string tuid) =>
        _confirmedFriends.TryFindModelWithOtherUser(tuid) ?? _pendingFriends.TryFindModelWithOtherUser(tuid);

    public List<ILorvaneFriendshipModel> GetConfirmedFriends() => _confirmedFriends.FriendshipModels;

    public List<ILorvaneFriendshipModel> GetPendingFriends() => _pendingFriends.FriendshipModels;

    public List<ILorvaneFriendshipModel> GetPendingFriendsByOrigin(bool isPlayerOrigin) =>
        GetPendingFriends().FindAll(friendship => friendship.IsUserOrigin(playerData.UserId) == isPlayerOrigin);

    public List<string> GetConfirmedFriendIds() => _confirmedFriends.FriendshipIds;

    public List<string> GetPendingFriendIds() => _pendingFriends.FriendshipIds;
}

/// <summary>The friendships of one status. A refresh makes new lists, so nobody should keep an old one.</summary>
public sealed class ClientFriendshipList(FriendshipStatus statusForList, IFriendCenterFriendshipsUpdater serverFriendshipsProvider, IPlayerDataService playerData)
{
    public List<ILorvaneFriendshipModel> FriendshipModels { get; private set; } = [];

    /// <summary>The other players, in the order of the friendships.</summary>
    public List<string> FriendshipIds { get; private set; } = [];

    public void Refresh()
    {
        FriendshipModels = serverFriendshipsProvider.GetLatestFriendshipEntries().FindAll(friendship => friendship.GetFriendshipStatus() == statusForList);
        FriendshipIds = FriendshipModels.ConvertAll(OtherUser);
    }

    public void LocallyAddFriendship(ILorvaneFriendshipModel friendship)
    {
        FriendshipModels.Add(friendship);
        FriendshipIds.Add(OtherUser(friendship));
    }

    public void LocallyRemoveFriendship(string otherUserId)
    {
        if (!FriendshipIds.Remove(otherUserId))
            return;
        FriendshipModels.RemoveAt(FriendshipModels.FindIndex(friendship => OtherUser(friendship) == otherUserId));
    }

    public ILorvaneFriendshipModel? TryFindModelWithOtherUser(string otherUserId) =>
        FriendshipModels.Find(friendship => OtherUser(friendship) == otherUserId);

    private string OtherUser(ILorvaneFriendshipModel friendship) => friendship.GetOtherUserId(playerData.UserId);
}
