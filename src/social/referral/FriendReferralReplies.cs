[NotBuilt]
public partial class GetFriendReferralsResponse : ZOZMetaDataModel
{
    public bool FriendReferralBoolResponse;
}

public partial class FriendReferralSelfDataResponse : ZOZMetaDataModel;

public partial class FriendReferralGenericResponse : ZOZMetaDataModel
{
    public string error = "";
}
