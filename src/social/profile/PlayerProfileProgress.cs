/// <summary>The texts of a profile about the player's own progress.</summary>
[NotBuilt]
public partial class PlayerProfilePlayerProgressController
{
    public string GetGoldStarProgress() => "";

    public string GetRedStarProgress() => "";

    public string IslandProgress(PlayerData playerData) => "";

    public string ZudizazsStarProgress() => "";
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
