/// <summary>What two players are to each other, and when one last helped the other.</summary>
public interface ILorvaneFriendshipModel
{
    bool IsUserOrigin(string? userId);

    bool IsClientUserOrigin();

    bool DoesFriendNeedCoinHelp();

    int GetFriendWeeklyShares();

    string GetOtherUserId(string? userId);

    string GetNonClientUserId();

    FriendshipStatus? GetFriendshipStatus();

    DateTime GetLastUpdate();

    DateTime GetLastOriginCoinHelp();

    DateTime GetLastTargetCoinHelp();
}

/// <summary>The origin is who sent the invite. Times are milliseconds since 1970.</summary>
public sealed class DatastoreFriendshipModel : ILorvaneFriendshipModel
{
    public string originTuid = "";
    public string targetTuid = "";
    public long lastUpdate;
    public long lastOriginCoinHelp;
    public long lastTargetCoinHelp;
    public FriendshipStatus? status;
    public bool doesFriendNeedCoinHelp;
    public int friendWeeklyHelps;

    private static string? ClientUserId => Locator.Inst.GetRequiredService<IPlayerDataService>().UserId;

    public bool IsUserOrigin(string? userId) => originTuid == userId;

    public bool IsClientUserOrigin() => IsUserOrigin(ClientUserId);

    public bool DoesFriendNeedCoinHelp() => doesFriendNeedCoinHelp;

    public int GetFriendWeeklyShares() => friendWeeklyHelps;

    public string GetOtherUserId(string? userId) => IsUserOrigin(userId) ? targetTuid : originTuid;

    public string GetNonClientUserId() => GetOtherUserId(ClientUserId);

    public FriendshipStatus? GetFriendshipStatus() => status;

    public DateTime GetLastUpdate() => DateTime.UnixEpoch.AddMilliseconds(lastUpdate);

    public DateTime GetLastOriginCoinHelp() => DateTime.UnixEpoch.AddMilliseconds(lastOriginCoinHelp);

    public DateTime GetLastTargetCoinHelp() => DateTime.UnixEpoch.AddMilliseconds(lastTargetCoinHelp);
}
