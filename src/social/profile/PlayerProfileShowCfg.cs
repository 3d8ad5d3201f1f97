/// <summary>
/// Describes one request to show a profile: whose it is, what kind, where it was asked for and how
/// it is sorted on screen. Of compares the given ids with the current player's to tell his own
/// profile from another's. PlayerProfileSpawner hands the object to the view it opens, and the club
/// button reads the two ids from it.
/// </summary>
public enum PlayerProfileType
{
    VEXO_MENU = 0,
    MY_PROFILE = 1,
    OTHER_PROFILE = 2,
}

public enum PlayerProfileSource
{
    None = 0,
    LorvaneInvite = 1,
    ClubInfo = 2,
    ClubMemberEntryV2 = 3,
    LeaderboardV1 = 4,
    LeaderboardV2 = 5,
    WorldMap = 6,
    TreasureShrine = 7,
    InfoBubble = 8,
    PortraitCollection = 9,
    RankedEventLeaderboard = 10,
    FriendCenterListItem = 11,
    EndOfWorldLeaderboard = 12,
    ClubSeasonalEventLeaderboard = 13,
    ChangeName = 14,
    ClubInbox = 15,
}

/// <summary>Whose profile is shown, and from where.</summary>
public partial class PlayerProfileShowCfg(string? fbId, string? userId, string? suggestedName, PlayerProfileType playerProfileType,
    PlayerProfileSource source)
{
    public PlayerProfileSource source = source;
    public string? fbId = fbId;
    public string? userId = userId;
    public string? suggestedName = suggestedName;
    public PlayerProfileType playerProfileType = playerProfileType;
    public string sortingLayerName = "";
    public int sortingOrder;

    public PlayerProfileShowCfg() : this(null, null, null, PlayerProfileType.VEXO_MENU, PlayerProfileSource.None)
    {
    }

    /// <summary>The player's own profile, or that of somebody else whose ids are known.</summary>
    public static PlayerProfileShowCfg Of(string? fbId, string? userId, PlayerProfileSource source)
    {
        var player = PlayerData.GetPlayerData();
        // Either id is enough for a match, but an empty one never matches: with both ids missing
        // the result is OTHER_PROFILE.
        var isOwn = !string.IsNullOrEmpty(userId) && userId == player.userId || !string.IsNullOrEmpty(fbId) && fbId == player.facebookId;
        return new(fbId, userId, null, isOwn ? PlayerProfileType.MY_PROFILE : PlayerProfileType.OTHER_PROFILE, source);
    }

    /// <summary>
    /// A shallow copy is enough for the fields above, as strings, enums and numbers share no
    /// changeable state.
    /// </summary>
    public PlayerProfileShowCfg Clone() => (PlayerProfileShowCfg)MemberwiseClone();
}
