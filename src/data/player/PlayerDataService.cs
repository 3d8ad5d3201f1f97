/// <summary>The local player, also as the screens of friends see any player.</summary>
public sealed class PlayerDataService : IPlayerDataService, IFriendCenterProfileModel
{
    /// <summary>
    /// Fetched again on each use, so no member here keeps hold of a player object between calls.
    /// </summary>
    private static PlayerData Player => PlayerData.GetPlayerData();

    public string? UserId => Player.userId;

    public string? FacebookId => Player.facebookId;

    public ClubMVPPlayerData? ClubMVPData => Player.clubMVPPlayerData;

    public ClubLeaguesPlayerData? ClubLeaguesData => Player.clubLeaguesPlayerData;

    public string GetId() => Player.userId ?? "";

    public string? GetFbId() => Player.facebookId;

    public string GetName() => Player.playerName ?? "";

    public string? GetPortrait() => Player.picId;

    /// <summary>
    /// False without club MVP data, and the tracker service is then not resolved at all.
    /// </summary>
    public bool IsClubMVP() => Player.clubMVPPlayerData is { } data
        && Locator.Inst.GetRequiredService<IClubMVPTrackerService>().IsUserAClubMVP(data);

    /// <summary>
    /// Gives the time of the call and not a stored one, so two calls can differ.
    /// </summary>
    public DateTime GetLastUpdate() => CurrentTime.Now();

    public void ShowVexoProfile() => PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(Player.facebookId, Player.userId, null,
        PlayerProfileType.MY_PROFILE, PlayerProfileSource.FriendCenterListItem));

    /// <summary>
    /// A null event id is answered with false before the player's record is asked.
    /// </summary>
    public bool IsSeaStar(string? eventId) => eventId != null && Player.IsSeaStar(eventId);
}
