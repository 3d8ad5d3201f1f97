/// <summary>
/// Declares no share amounts, only a type for asset references.
/// </summary>
[NotBuilt]
public class FriendCenterCoinShareConfig : DataAsset;
