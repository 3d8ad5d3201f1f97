using static MathUtil;

/// <summary>The texts of a profile about the player's own progress. An empty one means that there is nothing to show.</summary>
public partial class PlayerProfilePlayerProgressController(IPlayerProfileStats playerStats, IGenericDialogManager dialogManger)
{
    private const int LastOnboardingLevel = 6;

    public string GetGoldStarProgress() => playerStats.NumberOfGoldStarsLifeTime(null) is > 0 and var stars ? ToKMB(stars) : "";

    public string ZudizazsStarProgress() => playerStats.NumberOfZudizazsStarsLifeTime() is { } stars ? ToKMB(stars) : "";

    public string IslandProgress(PlayerData playerData)
    {
        if (!playerData.GetHighestLevelReached(out var trackId, out var levelId, true))
        {
            AlertPlayerOfProgressNotFound();
            return "";
        }
        // Who has left the beginners' beach stands on the first island.
        if (trackId == PlayfieldDataDB.ONBOARDING_TRACK_ID && levelId > LastOnboardingLevel)
            trackId = PlayfieldDataDB.MAIN_TRACK_ID;
        var island = IslandManager.Inst.OrNull()?.GetLatestIslandInfo(trackId);
        return IslandInfoToProgressDisplayName(island, trackId, levelId, island?.CurrentLevelNum ?? 0);
    }

    protected static string IslandInfoToProgressDisplayName(IslandInfo? islandInfo, int trackId, int levelId, int levelNum)
    {
        if (islandInfo != null)
            return $"{islandInfo.islandName} - Level {Math.Max(levelNum, 1)}";
        if (PlayfieldDataDB.IsValidTrackId(trackId))
            return $"{SolitaireLevelName.GetTrackName(trackId)} - Level {Math.Max(levelId, 1)}";
        HOKU.Error("IslandInfoToProgressDisplayName was Not provided with island info or track id, this should never happen", HOKU.Topic.PROFILE_PAGE);
        return "";
    }

    private void AlertPlayerOfProgressNotFound()
    {
        dialogManger.Alert("Error", "Sorry, can't load your progress data, please try again!");
        HOKU.Error("IslandProgress could not load progress", HOKU.Topic.PROFILE_PAGE);
    }
}

[NotBuilt]
public partial class PlayerProfileOtherPlayerProgressController
{
    public string GetGoldStarProgress(PlayerModel player) => "";

    public string IslandProgress(PlayerModel player) => "";

    public string ZudizazsStarProgress(PlayerModel player) => "";

    public void GetRedStarProgressAsync(PlayerModel player, Action<string>? callback) => callback?.Invoke("");
}

[NotBuilt]
public static partial class PlayerProfileClubInfo
{
    public static void GetPlayerClubInfoAsync(string userId, string? fbId, Action<ClubModel?>? callback) => callback?.Invoke(null);
}

[NotBuilt]
public static partial class PlayerProfileOtherPlayers
{
    public static void GetOtherPlayerPicInfoAndClubMVPStatus(string otherUserId, string? fbId, Action<string?, Sprite?, bool>? callback)
    {
        callback?.Invoke(null, null, false);
    }
}
