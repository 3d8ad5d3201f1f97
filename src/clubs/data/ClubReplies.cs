[NotBuilt]
public partial class ClubActivity : ZOZMetaDataModel
{
    public string clubId = "";
    public string activityId = "";
    public int numPlayersAllowed;
}

public partial class ClubActivityMember : ZOZMetaDataModel
{
    public string clubActivitiesKey = "";
    public string tuid = "";
    public int total;
}

public partial class ClubBulletinModel : ZOZMetaDataModel
{
    public string clubId = "";
    public string bulletinGuid = "";
    public string bulletinTitle = "";
    public string bulletinMessage = "";
    public List<string> bulletinMessageArgs = [];
    public int requiredViewPrivilege;
    public int requiredEditPrivilege;
    public bool isHidden;
    public string showTime = "";
    public string hideTime = "";
    public string deleteTime = "";
    public string creationUserId = "";
    public string editUserId = "";
    public string userName = "";
    public string picId = "";
    public string facebookId = "";
    public string creationTime = "";
    public string editTime = "";
}

public partial class ClubGiftThanksModel : ZOZMetaDataModel
{
    public string id = "";
    public string canThankUserIds = "";
    public string alreadyThankUserIds = "";
    public string ignoreUserIds = "";
    public string lastUpdate = "";
    public string createDate = "";
}

[NotBuilt]
public partial class ClaimFreeGiftModel : ZOZMetaDataModel
{
    public string tuid = "";
    public string messageId = "";
    public string rewardId = "";
    public string error = "";

    public List<RewardItem>? GetRewardData() => null;
}

public partial class ClubPointBoosterModel : ZOZMetaDataModel
{
    public string clubId = "";
    public string startTime = "";
    public string endTime = "";
    public int maxDuration;
    public float effect;
    public float maxEffect;
}

public partial class ClubRecommendAChangeModel : ZOZMetaDataModel
{
    public bool recommendClubChange;
}

public partial class ClubRecommendationModel : ZOZMetaDataModel
{
    public ClubModel clubs = new();
    public ClubPerksModel perks = new();
}

public partial class ClubSearchModel : ZOZMetaDataModel
{
    public ClubModel clubs = new();
    public ClubPerksModel perks = new();
    public string cursor = "";
    public bool exactSearch;
}

[NotBuilt]
public partial class FriendsClubModel : ZOZMetaDataModel
{
    public ClubModel club = new();
    public string friendFBIds = "";
    public ClubPerksModel perks = new();
}

public partial class MaxedClubQuestClubMembersModel : ZOZMetaDataModel
{
    public string questId = "";
    public string maxedClubMemberIds = "";
}
