/// <summary>Clubs that the player could join.</summary>
public partial class ClubRecommendationModel : ZOZMetaDataModel
{
    public ClubModel[]? clubs = [];
    public ClubPerksModel[]? perks = [];

    public static ClubPerksModel? FindPerkThroughClubId(ClubPerksModel[]? perks, string clubId) => perks?.FirstOrDefault(perk => perk.clubId == clubId);
}

public partial class ClubSearchModel : ZOZMetaDataModel
{
    public ClubModel[]? clubs = [];
    public ClubPerksModel[]? perks = [];

    /// <summary>Where the next page begins.</summary>
    public string? cursor;

    public bool exactSearch;
}

/// <summary>A club in which friends of the player are.</summary>
public partial class FriendsClubModel : ZOZMetaDataModel
{
    public ClubModel? club;
    public string[]? friendFBIds = [];
    public ClubPerksModel? perks;
}

public partial class ClubRecommendAChangeModel : ZOZMetaDataModel
{
    public bool recommendClubChange;
}

public interface IMaxedClubQuestClubMembersModel
{
    string QuestId { get; }

    string[] MaxedClubMemberIds { get; }
}

/// <summary>Who has given to the club's quest all that one may give.</summary>
public partial class MaxedClubQuestClubMembersModel : ZOZMetaDataModel, IStorable, IMaxedClubQuestClubMembersModel
{
    public string questId = "";
    public string[] maxedClubMemberIds = [];

    public string QuestId => questId;

    public string[] MaxedClubMemberIds => maxedClubMemberIds;

    public IStorable Clone() => (IStorable)MemberwiseClone();
}
