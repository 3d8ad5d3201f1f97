/// <summary>The player's club, or the player in it, came far in the last event of perks.</summary>
public class InboxTopClubRewardModel : IInboxMsgModel
{
    /// <summary>
    /// InboxClubLbMsgMgr sets this and isTopMember to true on every reward it builds, including
    /// those earned through leagues alone.
    /// </summary>
    public bool isTopClub;
    public bool isTopMember;
    public string? clubId;
    public string? eventId;
    /// <summary>
    /// This rank and the numbers after it, up to the version, are -1 where the stored record has no
    /// such field.
    /// </summary>
    public int clubRank;
    public int myRank;
    public int leagueId;
    public int bucketRank;
    public int clubRankRewardVersion;
    public int priority;

    /// <summary>
    /// Taken from the event alone, so rewards of two clubs for the same event would share it.
    /// </summary>
    public string? EntryId => eventId;

    public string GetImageUrl() => "";

    /// <summary>
    /// The type picks the row's view, and CullMessages recognizes unknown rows by it.
    /// </summary>
    public Type GetUiCtrlType() => typeof(InboxTopClubRewardUIController);
}

/// <summary>
/// An event that brought the club no reward, as read from the stored failures.
/// </summary>
public class InboxClubLbFailModel : IInboxMsgModel
{
    public string? eventId;
    public string? bannerTitle;
    public int priority;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxClubLBFailUIController);
}

/// <summary>Another club would suit the player better.</summary>
public class InboxClubRecommendationModel : IInboxMsgModel
{
    /// <summary>
    /// Rewritten by the server's answer on the one instance that InboxClubRecommendationMgr keeps,
    /// so a list that already holds the model sees the change.
    /// </summary>
    public bool recommendNewClub;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxClubRecommendationController);
}

/// <summary>The mates of the last club could come along.</summary>
public class InboxClubRecommendationInviteModel : IInboxMsgModel
{
    public bool showInvites;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxClubRecommendationInviteController);
}

/// <summary>
/// The values are fixed at construction, but PlayerRankings hands out the very list that was passed
/// in, so changes to that list show through.
/// </summary>
public class InboxClubSeasonalEventEndMessageModel(bool isMinMembersMet, int seaStarCount, int seaStarMinRequirement, string clubId, string eventId,
    string themeId, List<IClubSeasonalEventPlayerRank> playerRankings) : IInboxMsgModel
{
    public bool IsMinMembersMet => isMinMembersMet;

    public int SeaStarCount => seaStarCount;

    public int SeaStarMinRequirement => seaStarMinRequirement;

    public string ClubId => clubId;

    public string EventId => eventId;

    public string ThemeId => themeId;

    public List<IClubSeasonalEventPlayerRank> PlayerRankings => playerRankings;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxClubSeasonalEventEndMessageUIController);
}

/// <summary>A club mate bought something for everybody.</summary>
public class InboxClubGiftModel : IInboxMsgModel
{
    public string? senderId;
    public string? senderName;
    public string? bundleId;
    public string? fbId;
    public InboxMessageModel? msgModel;
    public bool isWebstoreClubGift;

    public string GetImageUrl() => "";

    /// <summary>
    /// Gifts from the web store use the same view; isWebstoreClubGift does not alter the choice.
    /// </summary>
    public Type GetUiCtrlType() => typeof(InboxClubGiftBoxUIController);
}
