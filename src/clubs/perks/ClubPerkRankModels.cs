public partial class ClubPerkRankModel : ZOZMetaDataModel
{
    public ClubModel? club;
    public ClubPerksModel? perk;
    public int rank;
    public string bucketId = "";
    public int bucketRank = -1;
}

public partial class ClubPerkAroundMeModel : ZOZMetaDataModel
{
    public List<ClubPerkRankModel> clubs = [];
    public string upCursor = "";
    public string belowCursor = "";
    public bool noUpClubs;
    public bool noBelowClubs;
}

public partial class ClubPerkLeaderboardRankModel : ZOZMetaDataModel
{
    public ClubPerkRankModel? rank;
    public ClubMemberModel[] members = [];
}
