/// <summary>
/// An empty configuration based on ValidatedScriptableObject, where most configurations here use
/// DataAsset.
/// </summary>
[NotBuilt]
public class FriendReferralConfig : ValidatedScriptableObject;
