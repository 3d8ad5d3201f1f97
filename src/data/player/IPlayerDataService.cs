/// <summary>Who the player is.</summary>
[GameService]
public interface IPlayerDataService
{
    string UserId { get; }

    string? FacebookId { get; }

    ClubMVPPlayerData? ClubMVPData { get; }

    IClubLeaguesPlayerData? ClubLeaguesData { get; }
}

/// <summary>Changes the player's record and posts it.</summary>
[GameService]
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

[GameService]
public interface IPlayerInfoUtil
{
    int GetGoldStarCount();

    int GetGoldStarCount(PlayerModel? playerModel);

    bool IsEndOfMainWorldProgressReached();

    bool IsCloseToEndOfWorld();

    [WhenAbsent(int.MaxValue)]
    int GetLevelsToEndOfWorld();

    IPlayerDataWrapper PlayerDataWrapper { get; }
}

[GameService]
public interface ISessionService
{
    bool IsFirstSessionForFirstTimePlayer();

    void FlagSessionAsFirstSessionForFirstTimePlayer();
}
