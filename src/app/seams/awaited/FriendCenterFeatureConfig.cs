/// <summary>
/// An asset type without flags, which SeamReport counts as not built.
/// </summary>
[NotBuilt]
public class FriendCenterFeatureConfig : DataAsset;
