public sealed class FriendReferralSelfDataResponse
{
    public FriendReferralSelfData? selfData;
    public string? error;
}

/// <summary>Whom the player has brought. The difference of the two numbers is how many gifts he has taken.</summary>
public sealed class FriendReferralSelfData
{
    public int totalReferred;
    public int giftsUnclaimed;
    public bool ftueViewed;
}

public sealed class FriendReferralGenericResponse
{
    /// <summary>Empty when the server agreed; without it, it didn't.</summary>
    public string? error;
}

public sealed class GetFriendReferralsResponse
{
    public FriendReferralModel[]? friendReferralModels;
    public bool success;
    public string? errorMessage;
}

public sealed class FriendReferralModel
{
    public string? originTuid;
    public string? targetTuid;
    public long inviteAcceptedUpdate;
    public long giftClaimedUpdate;
    public bool giftClaimed;
}
