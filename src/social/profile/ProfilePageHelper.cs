/// <summary>Sits on what stands for a player, as a marker on the map, and opens his profile.</summary>
public class ProfilePageHelper : Component
{
    public string fbId = "";
    public string uuid = "";
    public string displayName = "";

    /// <summary>The handler hears nothing of somebody whom nobody knows.</summary>
    public static void SetFriendPicByFbId(Action<Sprite?, string?>? handle, string fbId, object? owner) => ProfilePageNetwork.Inst.GetFriendsinfo(known =>
    {
        if (known?.GetValueOrDefault(fbId) is { } friend)
            PortraitCollectionData.Inst.OrNull()?.GetSpriteById(friend.picId, sprite => handle?.Invoke(sprite, friend.picId), fbId, owner);
    }, fbId);

    public void ShowOtherPlayerProfile() =>
        PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(fbId, uuid, null, PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.WorldMap));

    public void ShowFriendProfileForLeaderboard(object? sender) => PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(fbId, uuid, displayName,
        uuid == PlayerData.GetPlayerData().userId ? PlayerProfileType.MY_PROFILE : PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.LeaderboardV1));
}
