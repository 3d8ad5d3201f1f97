[NotBuilt]
public class FriendReferralConfig : DataAsset;
