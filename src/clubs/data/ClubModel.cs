/// <summary>A club as other features see it.</summary>
public interface IClubModel
{
    string GetName();

    string GetId();

    string GetIconId();

    string GetMotto();

    int GetMemberCount();

    bool IsInClubCohort(string abTestName, string cohortName);

    bool IsOwner(string? userId);

    bool IsCoordinator(string? userId);

    int GetClubBulletinsLength();

    int GetAdminBulletinsLength();
}

/// <summary>A club as the server tells it. The cache and the screens share the instance; a newer reply replaces it.</summary>
public partial class ClubModel : ZOZMetaDataModel, IClubModel, IComparable<ClubModel>
{
    public const int MAX_NUM_CLUB_MEMBER = 25;
    public const string Membership_Invite = "invite";
    public const string Membership_Public = "public";

    private const string Coordinators = "coordinators";

    public string clubId = "";

    [WrittenByPlayers]
    public string name = "";
    public string createTime = "";

    [WrittenByPlayers]
    public string motto = "";
    public string ownerId = "";
    public string iconId = "";

    /// <summary>The founder's language by its English name.</summary>
    public string langId = "";

    public int memberCount;

    /// <summary>Who wants to join has reached this island.</summary>
    public int requiredIslandId = 1;

    public string membership = "";

    /// <summary>Why the server recommends the club.</summary>
    public string recommendedResultType = "";

    /// <summary>The cohort that each test has given the club.</summary>
    public Dictionary<string, string>? abTests;

    public Dictionary<string, object?>? extraData;
    public string ctaId = "";
    public string? ctaTime;

    /// <summary>Hours between two calls to action.</summary>
    public int ctaCoolDown;

    public bool isInactiveLeaderPending;
    public string inactiveLeaderBulletinId = "";
    public DateTime inactiveLeaderRemovalDate;
    public DateTime lastInactivityRemoval;

    private DateTime cachedCTATime;

    public enum Role
    {
        None = 0,
        Member = 1,
        Coordinator = 2,
        Owner = 3,
    }

    public string QuotedMotto => $"\"{motto}\"";

    /// <summary>When the club was last called to action.</summary>
    public DateTime CTATime
    {
        get
        {
            if (cachedCTATime == default)
                cachedCTATime = TimeUtils.GetDateTimeFromString(ctaTime);
            return cachedCTATime;
        }
    }

    public string GetName() => name;

    public string GetId() => clubId;

    public string GetIconId() => iconId;

    public string GetMotto() => motto;

    public int GetMemberCount() => memberCount;

    public bool HasMaxMembers() => memberCount == MAX_NUM_CLUB_MEMBER;

    public bool IsOwner(string? userId) => userId != null && userId == ownerId;

    public bool IsCoordinator(string? userId)
    {
        var ids = extraData?.GetValueOrDefault(Coordinators);
        if (ids is not (null or List<object?>))
            HOKU.Error("Something wrong with coordinator role in extra data for club", HOKU.Topic.CLUBS, $"{ids}");
        return (ids as List<object?>)?.Contains(userId) == true;
    }

    public bool IsLeader(string? userId) => IsOwner(userId) || IsCoordinator(userId);

    /// <summary>Whoever is neither owner nor coordinator counts as a member.</summary>
    public Role GetRole(string? userId)
    {
        if (IsOwner(userId))
            return Role.Owner;
        return IsCoordinator(userId) ? Role.Coordinator : Role.Member;
    }

    public int CompareTo(ClubModel? other) => string.CompareOrdinal(clubId, other?.clubId);
}
