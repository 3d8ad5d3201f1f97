public partial class AllFriendshipsModel : ZOZMetaDataModel;

public partial class FriendCenterNotificationsModel : ZOZMetaDataModel
{
    public string key = "";
    public int count;
}

public partial class FriendProfilesModel : ZOZMetaDataModel;
