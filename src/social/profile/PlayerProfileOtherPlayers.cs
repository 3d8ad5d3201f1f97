/// <summary>Finds another player's picture, and whether he is the most valuable player of his club. Each instance answers once.</summary>
public sealed class PlayerProfileOtherPlayers
{
    private bool fetchingPlayerPicId;

    /// <param name="callback">Hears the picture's id and the picture; of somebody unknown an empty id and none.</param>
    public void GetOtherPlayerPicInfoAndClubMVPStatus(string? otherUserId, string? fbId, Action<string?, Sprite?, bool>? callback)
    {
        fetchingPlayerPicId = true;
        if (!string.IsNullOrEmpty(otherUserId))
            ProfilePageNetwork.Inst.GetInfoByPlayerId(otherUserId, Take);
        else if (!string.IsNullOrEmpty(fbId))
            ProfilePageNetwork.Inst.GetFriendsinfo(known => Take(known?.GetValueOrDefault(fbId)), fbId);
        else
            Take(null);

        void Take(PlayerModel? player)
        {
            if (player == null)
            {
                HOKU.Error("There is no record of the player, returning empty string", HOKU.Topic.SOLITAIRE_GAME, $"{otherUserId} {fbId}");
                Answer("", null, false);
                return;
            }
            var isMvp = Services.Of<IClubMVPTrackerService>().IsUserAClubMVP(player.clubMVPPlayerData);
            PortraitCollectionData.Inst.OrNull()?.GetSpriteById(player.picId, sprite => Answer(player.picId, sprite, isMvp), fbId, this);
        }

        void Answer(string? picId, Sprite? sprite, bool isMvp)
        {
            if (!fetchingPlayerPicId)
                return;
            fetchingPlayerPicId = false;
            callback?.Invoke(picId, sprite, isMvp);
        }
    }
}

/// <summary>Finds the club of any player.</summary>
public static class PlayerProfileClubInfo
{
    /// <param name="callback">Hears null for none, and for one that can't be found.</param>
    public static void GetPlayerClubInfoAsync(string? userId, string? fbId, Action<ClubModel?>? callback)
    {
        if (!string.IsNullOrEmpty(userId))
            GetClubByUserIdAsync(userId, callback);
        else if (!string.IsNullOrEmpty(fbId))
            ProfilePageNetwork.Inst.GetFriendsinfo(known =>
            {
                if (known?.GetValueOrDefault(fbId)?.uuid is { } friend)
                {
                    GetClubByUserIdAsync(friend, callback);
                    return;
                }
                HOKU.Error("GetPlayerClubInfoAsync received null or bad data from ProfilePageNetwork.GetFriendsinfo", HOKU.Topic.PROFILE_PAGE, fbId);
                callback?.Invoke(null);
            }, fbId);
    }

    private static void GetClubByUserIdAsync(string userId, Action<ClubModel?>? callback) =>
        ClubsOperationManager.Inst.GetClubByUserId(userId, (club, error) => callback?.Invoke(error == null ? club : null), false);
}
