[NotBuilt]
public partial class ClubQuestModel : ZOZMetaDataModel;

[GameService]
public interface ICQV2Manager
{
    ClubQuestModel? GetClubQuestModel();

    bool IsEligible();
}

[NotBuilt]
public partial class CQV2Manager : ICQV2Manager
{
    public static CQV2Manager Inst { get; } = new();

    public ClubQuestModel? GetClubQuestModel() => null;

    public bool IsEligible() => false;

    public string? GetClubQuestGoalId() => null;
}
