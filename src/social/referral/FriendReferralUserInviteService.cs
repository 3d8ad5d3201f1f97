/// <summary>Makes the link that a player shares. It carries his id, by which the server knows later who brought a newcomer.</summary>
public interface IFriendReferralUserInviteService
{
    void GenerateUserInviteLink(Dictionary<string, string?> parameters);

    string GetLastGeneratedUserInviteLink();

    string GetLastGeneratedUserInviteLinkError();

    /// <summary>One failure blocks sharing until the program starts anew.</summary>
    bool IsUserInviteLinkGenerationSuccessful();
}

public class FriendReferralUserInviteService : Component, IFriendReferralUserInviteService
{
    private const string DEEP_LINK_PARAM_DEEP_LINK_VALUE = "deep_link_value";

    /// <summary>Where links lead. The game's own page of links, not one of a service for advertising.</summary>
    public string linkAddress = "";

    private string lastGeneratedUserInviteLink = "";
    private string lastGeneratedUserInviteLinkError = "";

    public static Dictionary<string, string?> Parameters(PlayerData player) => new()
    {
        ["referrer_user_id"] = player.userId, ["referrer_user_name"] = player.playerName, ["af_sub1"] = player.userId, ["af_sub2"] = player.playerName,
        [DEEP_LINK_PARAM_DEEP_LINK_VALUE] = player.userId,
    };

    public void GenerateUserInviteLink(Dictionary<string, string?> parameters)
    {
        if (parameters.GetValueOrDefault(DEEP_LINK_PARAM_DEEP_LINK_VALUE) is { Length: > 0 } value)
            onInviteLinkGenerated($"{linkAddress}?{DEEP_LINK_PARAM_DEEP_LINK_VALUE}={Uri.EscapeDataString(value)}");
        else
            onInviteLinkGeneratedFailure("The player has no id yet");
    }

    public string GetLastGeneratedUserInviteLink() => lastGeneratedUserInviteLink;

    public string GetLastGeneratedUserInviteLinkError() => lastGeneratedUserInviteLinkError;

    public bool IsUserInviteLinkGenerationSuccessful() => lastGeneratedUserInviteLinkError == "";

    protected override void OnCreated() => Sole<FriendReferralUserInviteService>.Claim(this);

    protected override void OnDestroyed() => Sole<FriendReferralUserInviteService>.Leave(this);

    public void onInviteLinkGenerated(string link) => lastGeneratedUserInviteLink = link;

    public void onInviteLinkGeneratedFailure(string error)
    {
        HOKU.Error(error, HOKU.Topic.FRIEND_REFERRAL);
        lastGeneratedUserInviteLinkError = error;
    }
}
