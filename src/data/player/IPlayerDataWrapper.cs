/// <summary>Changes the player's record and posts it.</summary>
public interface IPlayerDataWrapper
{
    void UpdateClubLeaguesData(IClubLeaguesSeasonStatusModel updateModel);

    void SaveLastPurchasedEvent(string eventId);

    void RollUpCoinsToCurrentBalance(bool withSFX);

    void ChangeCoins(AbstractTokenAdjustment tokenAdjustment);

    void SetLastVisitedState(GameStateMachine.State state, bool save);

    GameStateMachine.State GetLastVisitedState();

    long GetCoins();

    string? GetLastPurchasedEvent();

    ShopPlayerData? GetShopPlayerData();
}

public sealed class PlayerDataWrapper : IPlayerDataWrapper
{
    private static PlayerData Player => PlayerData.GetPlayerData();

    /// <summary>Nothing changes for a player whose league nobody knows yet.</summary>
    public void UpdateClubLeaguesData(IClubLeaguesSeasonStatusModel updateModel)
    {
        if (Player.clubLeaguesPlayerData is not { } league)
            return;
        league.lastKnownClubId = updateModel.GetClubId();
        league.lastKnownEventId = updateModel.GetEventGroupId();
        league.lastKnownLeagueId = updateModel.GetLeagueIdForServerUpdate();
        league.lastKnownRank = updateModel.GetRank();
        league.lastKnownTotalPoints = updateModel.GetTotalPoints();
        Player.SaveAndSyncToServer();
    }

    public void SaveLastPurchasedEvent(string eventId)
    {
        Player.lastPurchasedGoalId = eventId;
        Player.SaveAndSyncToServer();
    }

    public void RollUpCoinsToCurrentBalance(bool withSFX) => Player.RollUpCoinsToCurrentBalance(withSFX, true);

    public void ChangeCoins(AbstractTokenAdjustment tokenAdjustment) => Player.ChangeCoins(tokenAdjustment, true, true, true, false, false);

    public void SetLastVisitedState(GameStateMachine.State state, bool save)
    {
        Player.lastStateVisited = state;
        if (save)
            Player.Save();
    }

    public GameStateMachine.State GetLastVisitedState() => Player.lastStateVisited;

    public long GetCoins() => Player.GetCoins();

    public string? GetLastPurchasedEvent() => Player.lastPurchasedGoalId;

    public ShopPlayerData? GetShopPlayerData() => Player.shopPlayerData;
}
