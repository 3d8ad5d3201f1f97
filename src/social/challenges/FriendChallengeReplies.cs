public partial class FriendChallengeServerModel : ZOZMetaDataModel;

public partial class FriendChallengeServerStreakModel : ZOZMetaDataModel;

public partial class FriendChallengeResponseModels : ZOZMetaDataModel;
