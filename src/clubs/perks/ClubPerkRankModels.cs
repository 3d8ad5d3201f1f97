/// <summary>
/// Holds what the server says about club rankings: a club with its perks and places, a stretch of
/// the ranking with cursors in both directions, and a rank together with members. The interface
/// gives read access to a single rank.
/// </summary>
public interface IClubPerkRankModel
{
    ClubModel? GetClubModel();

    ClubPerksModel? GetPerksModel();

    int GetRank();

    int GetLeagueId();

    string GetBucketId();

    int GetBucketRank();
}

/// <summary>A club's place among the others.</summary>
public partial class ClubPerkRankModel : ZOZMetaDataModel, IClubPerkRankModel
{
    public ClubModel? club;
    public ClubPerksModel? perk;
    public int rank;

    /// <summary>The group of its league, and the place in it.</summary>
    public string bucketId = "";

    /// <summary>
    /// Stays at -1 until a place is filled in, whereas rank starts at 0.
    /// </summary>
    public int bucketRank = -1;

    public ClubModel? GetClubModel() => club;

    public ClubPerksModel? GetPerksModel() => perk;

    public int GetRank() => rank;

    /// <summary>
    /// A rank without perks reports league 0.
    /// </summary>
    public int GetLeagueId() => perk?.GetLeagueId() ?? 0;

    public string GetBucketId() => bucketId;

    public int GetBucketRank() => bucketRank;
}

public partial class ClubPerkAroundMeModel : ZOZMetaDataModel
{
    /// <summary>
    /// Starts empty, not null, so GetClubsAroundMe can loop over it without a check.
    /// </summary>
    public List<ClubPerkRankModel> clubs = [];
    public string? upCursor = "";
    public string? belowCursor = "";
    public bool noUpClubs;
    public bool noBelowClubs;
}

public partial class ClubPerkLeaderboardRankModel : ZOZMetaDataModel
{
    public ClubPerkRankModel? rank;
    public ClubMemberModel[] members = [];
}
