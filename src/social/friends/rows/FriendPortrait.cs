/// <summary>Puts a player's picture into its frame.</summary>
internal static class FriendPortrait
{
    public static void Show(UserPortraitUIController? portrait, IFriendCenterProfileModel? profile)
    {
        // Without a profile the frame is emptied, so no earlier player's picture remains. A
        // missing frame is passed over in both cases.
        if (profile == null)
            portrait.OrNull()?.Clear();
        else
            portrait.OrNull()?.SetSpriteById(profile.GetPortrait(), false, true, profile.GetFbId(), profile.IsClubMVP(),
                Services.Of<IClubSeasonalEventManager>().IsCurrentSeaStar(profile));
    }
}
