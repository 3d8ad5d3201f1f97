public interface IFriendCenterRelayProfileModel
{
    int GetHighestFriendChallengeStreak();
}

/// <summary>A player as the server describes him to friends.</summary>
public sealed class DatastoreFriendProfileModel : IFriendCenterProfileModel, IFriendCenterRelayProfileModel
{
    public string playerId = "";
    public string? fbId = "";

    [WrittenByPlayers]
    public string displayName = "";
    public string? picId = "";
    public ClubMVPPlayerData? clubMVPPlayerData;
    public int highestFriendChallengeStreak;

    /// <summary>The highest level that is open on the islands, and on the way behind them; 0 where the player hasn't come yet.</summary>
    public int level;
    public int trailLevel;

    /// <summary>In milliseconds since 1970.</summary>
    public long lastUpdate;

    /// <summary>How many relays the player runs.</summary>
    public int numActiveChallenges;

    /// <summary>Whether the player may take part in relays.</summary>
    public bool inChallengeExperiment;

    public ClubLeaguesPlayerData? clubLeaguesPlayerData;
    public ClubSeasonalEventMvpPlayerData? clubSeasonalEventMvpPlayerData;

    public string GetId() => playerId;

    public string? GetFbId() => fbId;

    public string GetName() => string.IsNullOrEmpty(displayName) ? Text.Inst.TranslateIfContains("guest") : displayName;

    public string? GetPortrait() => picId;

    public bool IsClubMVP() => clubMVPPlayerData != null && Locator.Inst.GetRequiredService<IClubMVPTrackerService>().IsUserAClubMVP(clubMVPPlayerData);

    public DateTime GetLastUpdate() => DateTime.UnixEpoch.AddMilliseconds(lastUpdate);

    public void ShowVexoProfile() => PlayerProfileSpawner.SpawnProfile(new PlayerProfileShowCfg(fbId, playerId, null,
        playerId == PlayerData.GetPlayerData().userId ? PlayerProfileType.MY_PROFILE : PlayerProfileType.OTHER_PROFILE, PlayerProfileSource.FriendCenterListItem));

    public bool IsSeaStar(string? eventId) =>
        clubLeaguesPlayerData != null && clubSeasonalEventMvpPlayerData?.IsSeaStar(clubLeaguesPlayerData.lastKnownClubId, eventId) == true;

    public int GetHighestFriendChallengeStreak() => highestFriendChallengeStreak;
}
