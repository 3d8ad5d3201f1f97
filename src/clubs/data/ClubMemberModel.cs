using System.Globalization;

/// <summary>A member as other features see it.</summary>
public interface IClubMemberModel
{
    string UserId { get; }

    string ClubId { get; }

    string Name { get; }

    string PicId { get; }

    string JoinTime { get; }

    string LastUpdate { get; }

    string FacebookId { get; }

    string LangId { get; }

    long LifetimeContribution { get; }

    long CoinContribution { get; }

    long TributeContribution { get; }

    long RawContribution { get; }

    int TributeNum { get; }

    string EventId { get; }

    string HelpPerkId { get; }

    ClubMVPPlayerData? ClubMVPPlayerData { get; }

    ClubSeasonalEventMvpPlayerData? ClubSeasonalEventMvpPlayerData { get; }

    bool IsSeaStar(string? eventId);
}

/// <summary>A member of a club, with what the member gave in the running event.</summary>
public partial class ClubMemberModel : ZOZMetaDataModel, IComparable<ClubMemberModel>, IClubMemberModel
{
    public string userId = "";
    public string clubId = "";

    [WrittenByPlayers]
    public string? name = "";
    public string picId = "";
    public string joinTime = "";
    public string lastUpdate = "";
    public string facebookId = "";
    public string langId = "";
    public bool flaggedForRemoval;
    public string flaggedOn = "";
    public string doNotFlagUntil = "";
    public long lifetimeContribution;
    public long coinContribution;
    public long tributeContribution;
    public long rawContribution;
    public int tributeNum;
    public long animalPointContribution;
    public string eventId = "";
    public string helpPerkId = "";
    public ClubMVPPlayerData? clubMVPPlayerData = new();
    public ClubLeaguesPlayerData? clubLeaguesPlayerData = new();
    public ClubSeasonalEventMvpPlayerData? clubSeasonalEventMvpPlayerData = new();

    public string UserId => userId;

    public string ClubId => clubId;

    public string Name => string.IsNullOrWhiteSpace(name) ? ProfilePageData.GuestName : name;

    public string PicId => picId;

    public string JoinTime => joinTime;

    public string LastUpdate => lastUpdate;

    public string FacebookId => facebookId;

    public string LangId => langId;

    public long LifetimeContribution => lifetimeContribution;

    public long CoinContribution => coinContribution;

    public long TributeContribution => tributeContribution;

    public long RawContribution => rawContribution;

    public int TributeNum => tributeNum;

    public string EventId => eventId;

    public string HelpPerkId => helpPerkId;

    public ClubMVPPlayerData? ClubMVPPlayerData => clubMVPPlayerData;

    public ClubSeasonalEventMvpPlayerData? ClubSeasonalEventMvpPlayerData => clubSeasonalEventMvpPlayerData;

    /// <summary>What the member gave in the running event.</summary>
    public long totalContribution => coinContribution + tributeContribution + rawContribution + animalPointContribution;

    public static int ClubMemberCompare(ClubMemberModel? member1, ClubMemberModel? member2) => member1?.CompareTo(member2) ?? -1;

    public bool IsSeaStar(string? eventId) => clubSeasonalEventMvpPlayerData?.IsSeaStar(clubId, eventId) == true;

    /// <summary>Who gave most comes first, then who was here last.</summary>
    public int CompareTo(ClubMemberModel? other)
    {
        if (other == null)
            return 1;
        var order = other.totalContribution.CompareTo(totalContribution);
        if (order == 0 && TryParse(lastUpdate, out var mine) && TryParse(other.lastUpdate, out var theirs))
            order = theirs.CompareTo(mine);
        return order != 0 ? order : string.CompareOrdinal(userId, other.userId);
    }

    private static bool TryParse(string? text, out DateTime time) => DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out time);
}
