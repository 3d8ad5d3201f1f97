/// <summary>What is known of the player's club without asking the server.</summary>
public interface IClubsCachedDataCenter
{
    /// <inheritdoc cref="ClubsCachedDataCenter.IsMyClubTold"/>
    bool IsMyClubTold { get; }

    bool IsInClub();

    ClubMemberModel? GetMember(string userId);

    ClubPerksModel? GetCurrentClubPerksModel();

    IClubModel? GetMyClub();
}

/// <summary>
/// What the server has said of clubs, each with the time for which it counts. The player's own club stays readable for as long as he is in it.
/// </summary>
public partial class ClubsCachedDataCenter
{
    public const int DEFAULT_PERK_VALID_DURATION = 300;
    public const int DEFAULT_CLUB_REC_DURATION = 3600;
    public const int DEFAULT_FB_FRIEND_CLUBS_VALID_DURATION = 3600;
    public const int DEFAULT_CLUB_RECOMMEND_A_CHANGE_MODLE_DURATION = 3600;

    private const int SECONDS_TO_ANSWER_REQUESTS = 600;
    private const long Forever = -1;
    private const string LastClub = "my-club";

    private static ClubsCachedDataCenter? inst;

    private readonly Shelf<ClubModel> clubDict = new();
    private readonly Shelf<ClubMemberModel> memberDict = new();
    private readonly Shelf<string[]> memberListDict = new();
    private DataEntry<string>? myClubId;
    private DataEntry<string>? myExpirableClubId;

    // A host that starts is a new run of the program.
    static ClubsCachedDataCenter() => Locator.AddReset(static () => inst = null);

    public static ClubsCachedDataCenter Inst => inst ??= new();

    /// <summary>Whether the server has said since the start which club is the player's, or that he has none.</summary>
    public bool IsMyClubTold { get; private set; }

    /// <summary>Until the server tells, the player is where he was the last time.</summary>
    public string? MyClubId
    {
        get => IsMyClubTold ? myClubId?.Data : Memory?.GetString(LastClub) is { Length: > 0 } last ? last : null;
        set
        {
            IsMyClubTold = true;
            Memory?.SetString(LastClub, value ?? "");
            MyExpirableClubId = value;
            CQV2Manager.Inst.SyncClubQuest(null);
        }
    }

    private static IOwnPrefsService? Memory => Locator.Inst.GetService<IOwnPrefsService>();

    /// <summary>Says nothing once the server should be asked again.</summary>
    public string? MyExpirableClubId
    {
        get => myExpirableClubId?.Data;
        set => (myClubId, myExpirableClubId) = value == null ? (null, null) : (new DataEntry<string>(value, Forever), new DataEntry<string>(value));
    }

    public ClubModel? MyClub => MyClubId is { Length: > 0 } id ? clubDict.ReadEvenExpired(id) : null;

    public void AddOrUpdateClub(ClubModel club) => clubDict.Put(club.clubId, club);

    public ClubModel? GetClub(string? clubId)
    {
        if (string.IsNullOrEmpty(clubId))
            return null;
        return clubId == MyClubId ? clubDict.Read(clubId) : clubDict.ReadOrDrop(clubId);
    }

    /// <summary>The player's own club stays.</summary>
    public void RemoveClub(string clubId)
    {
        if (clubId != MyClubId)
            clubDict.Remove(clubId);
    }

    public void AddOrUpdateMember(ClubMemberModel member) => memberDict.Put(member.userId, member);

    public ClubMemberModel? GetMember(string userId) => memberDict.ReadOrDrop(userId);

    public void RemoveMember(string userId) => memberDict.Remove(userId);

    public void AddOrUpdateMemberListAndMembers(string? clubId, ClubMemberModel[]? members)
    {
        if (clubId == null || members == null)
            return;
        Array.ForEach(members, AddOrUpdateMember);
        memberListDict.Put(clubId, Array.ConvertAll(members, static member => member.userId));
    }

    public string[]? GetMemberList(string clubId) => memberListDict.ReadOrDrop(clubId);

    /// <summary>What belongs to the player goes; what is known of other clubs stays.</summary>
    public void ResetCache()
    {
        (MyExpirableClubId, IsMyClubTold) = (null, false);
        clubDict.Clear();
        memberDict.Clear();
        memberListDict.Clear();
        friendClubs.Clear();
        invitations.Clear();
        requests.Clear();
        userPreEventClubPerkInfo.Clear();
        userPreEventClubRankInfo.Clear();
        clubRecommendAChangeModel = null;
        AddOrUpdateCurrentClubPerkInfo(null);
        ResetClubRecommendationCache();
    }
}

/// <summary>The cache for those who are given what they need.</summary>
public class ClubsCachedDataCenterWrapper : IClubsCachedDataCenter
{
    public bool IsMyClubTold => ClubsCachedDataCenter.Inst.IsMyClubTold;

    public bool IsInClub() => ClubsCachedDataCenter.Inst.MyClub != null;

    public ClubMemberModel? GetMember(string userId) => ClubsCachedDataCenter.Inst.GetMember(userId);

    public ClubPerksModel? GetCurrentClubPerksModel() => ClubsCachedDataCenter.Inst.GetCurrentClubPerksModel();

    public IClubModel? GetMyClub() => ClubsCachedDataCenter.Inst.MyClub;
}
