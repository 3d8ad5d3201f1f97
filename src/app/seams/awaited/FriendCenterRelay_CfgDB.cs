/// <summary>
/// Adds no members to DataAsset and is listed by SeamReport.
/// </summary>
[NotBuilt]
public class FriendCenterRelay_CfgDB : DataAsset;
