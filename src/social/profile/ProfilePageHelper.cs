/// <summary>Sits on what stands for a player, as a marker on the map, and opens his profile.</summary>
public class ProfilePageHelper : Component
{
    public string fbId = "";
    public string uuid = "";
    public string displayName = "";

    public void ShowOtherPlayerProfile() =>
        PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(fbId, uuid, null, PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.WorldMap));

    public void ShowFriendProfileForLeaderboard(object? sender) => PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(fbId, uuid, displayName,
        uuid == PlayerData.GetPlayerData().userId ? PlayerProfileType.MY_PROFILE : PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.LeaderboardV1));
}
