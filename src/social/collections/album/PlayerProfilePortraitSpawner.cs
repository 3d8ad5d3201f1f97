/// <summary>Leads from the face on a profile to the album of its owner.</summary>
public static class PlayerProfilePortraitSpawner
{
    /// <param name="picId">The picture that the profile shows.</param>
    public static void SpawnPortrait(UserPortraitUIController? userPortraitUIController, PlayerProfileShowCfg? profileShowCfg, string? picId, PlayerProfilePortraitLaunceSource source)
    {
        userPortraitUIController.OrNull()?.PlayAnimation("userPortrait_onCliked");
        PortraitCollectionUIController.LoadAndCall(album =>
        {
            // Has to be set before the album shows itself, because OnDidStartHide reads it later
            // to decide whether the menu comes back.
            album!.launceSource = source;
            // A missing config counts as the player's own profile. For somebody else the user id
            // is preferred, and the fbId only serves to look one up; with neither, no album is
            // shown.
            if (profileShowCfg is null or { playerProfileType: not PlayerProfileType.OTHER_PROFILE })
                album.ShowMyCollection(PlayerData.GetPlayerData().playerName, null);
            else if (!string.IsNullOrEmpty(profileShowCfg.userId))
                ShowOther(album, profileShowCfg, picId, profileShowCfg.userId);
            else if (!string.IsNullOrEmpty(profileShowCfg.fbId))
                ProfilePageData.GetPlayerModelByFbID([profileShowCfg.fbId], players =>
                {
                    // The answer may find the album gone, or hold no player with a uuid; then
                    // nothing is shown. The picture is taken from the player that was found, not
                    // from the caller.
                    if (album.Exists() && players is [{ uuid: { } id } player, ..])
                        ShowOther(album, profileShowCfg, player.picId, id);
                });
        }, false, true);
    }

    private static void ShowOther(PortraitCollectionUIController album, PlayerProfileShowCfg wish, string? picId, string userId) =>
        ProfilePageData.Inst?.GetPlayerName(name =>
        {
            if (album.Exists())
                album.ShowOtherPlayerCollection(name, picId, userId, wish.fbId);
        }, wish.fbId, wish.userId);
}
