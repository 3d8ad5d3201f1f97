/// <summary>What a profile counts of a player. The results of club events come with clubs.</summary>
[GameService]
public partial interface IPlayerProfileStats
{
    /// <summary>Without a record, the player's own.</summary>
    int NumberOfGoldStarsLifeTime(PlayerModel? playerModel);

    /// <summary>Null as long as there are none.</summary>
    long? NumberOfZudizazsStarsLifeTime();
}

public sealed partial class PlayerProfileStats(IPlayerInfoUtil playerInfoUtil, IEndOfWorldManager eowManager) : IPlayerProfileStats
{
    public int NumberOfGoldStarsLifeTime(PlayerModel? playerModel) =>
        playerModel == null ? playerInfoUtil.GetGoldStarCount() : playerInfoUtil.GetGoldStarCount(playerModel);

    public long? NumberOfZudizazsStarsLifeTime() =>
        eowManager.IsZudizazStarsEnabled(false) && eowManager.IsEnabled(true) && eowManager.GetTotalStarsEarnedInAllSeasonsSoFar() is > 0 and var stars ? stars : null;
}
