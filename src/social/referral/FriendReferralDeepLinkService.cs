/// <summary>Thanks whoever brought this player, if the player is new.</summary>
public interface IFriendReferralDeepLinkService
{
    string GetLastOnDeepLinkReferrerUserId();

    /// <param name="deepLinkValue">The id of the player who shared the link. The server accepts only one that exists.</param>
    void ProcessFriendReferralDeepLink(string? deepLinkValue);
}

public sealed class FriendReferralDeepLinkService(IFriendReferralManager friendReferralManager) : IFriendReferralDeepLinkService
{
    /// <summary>
    /// Links with this prefix name a campaign, not a player, and are left alone.
    /// </summary>
    private const string CampaignPrefix = "cid.";

    private string lastOnDeepLinkReferrerUserId = "";

    /// <summary>
    /// Level 1 still counts as new; from level 2 on the player has played.
    /// </summary>
    private static bool HasPlayed => PlayerData.GetPlayerData().GetHighestLevelReachedOnTrack(PlayfieldDataDB.MAIN_TRACK_ID, true) > 1;

    public string GetLastOnDeepLinkReferrerUserId() => lastOnDeepLinkReferrerUserId;

    /// <summary>
    /// Empty links and campaign links return early and leave the last referrer as it was. Any other
    /// value is remembered, even for a player who has played; only a new player goes on to the
    /// manager.
    /// </summary>
    public void ProcessFriendReferralDeepLink(string? deepLinkValue)
    {
        if (string.IsNullOrEmpty(deepLinkValue))
        {
            HOKU.Warn("FriendReferralDeepLinkService Did not process deepLink .. IJointMarketingDeepLink deepLink is null");
            return;
        }
        if (deepLinkValue.StartsWith(CampaignPrefix, StringComparison.Ordinal))
            return;
        lastOnDeepLinkReferrerUserId = deepLinkValue;
        // The thanks are shown from the manager's callback, not right after the call.
        if (!HasPlayed)
            friendReferralManager.OnDeepLink_UpdateSelfData_And_SetReferral(deepLinkValue, static () =>
                Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("friendReferral_generic_title", "friendReferral_generic_body"));
    }
}
