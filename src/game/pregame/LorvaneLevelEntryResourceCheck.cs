using static LorvaneActiveGameInfo;

/// <summary>Whether plays, free time, a ticket or coins are enough to enter a level.</summary>
public sealed class LorvaneLevelEntryResourceCheck(ILorvaneApp app, ITimerSyncData timerSyncData, IStoreInventory inventory, IBetUpService _betUpSelector)
    : ILorvaneLevelEntryResourceCheck
{
    private const string ENTRY_SOURCE = "entry";

    public bool CanUserAffordToEnterLevel(LorvaneGameType gameType) => gameType switch
    {
        LorvaneGameType.ClubSeasonalEvent => HasClubSeasonalEventPlays(),
        LorvaneGameType.DadideZevuz or LorvaneGameType.MokuBar => true,
        _ => GetBetupMultiplierMinusFreeplay(gameType) is >= 1 and var entries
            ? HasEnoughCoinsToEnterLevel(entries)
            : HasFreeplayTicket() || HasFreeplayTimer() || HasEnoughCoinsToEnterLevel(1),
    };

    public bool HasClubSeasonalEventPlays() => inventory.GetInventoryCountForRewardType(RewardType.CSE_FREEPLAYS)
        + inventory.GetInventoryCountForRewardType(RewardType.CSE_PAID_PLAYS) > 0;

    /// <summary>A free entry stands for one of those that a raised bet asks for.</summary>
    public int GetBetupMultiplierMinusFreeplay(LorvaneGameType gameType) =>
        _betUpSelector.MultiplierOf(gameType) - (HasFreeplayTicket() || HasFreeplayTimer() ? 1 : 0);

    /// <summary>Shows a player who lacks the coins the way to more.</summary>
    public bool HasEnoughCoinsToEnterLevel(int betupMultiplier) => app.UserCanWager(app.EntryCost * betupMultiplier, ENTRY_SOURCE);

    public bool HasFreeplayTimer() => !timerSyncData.GetFreeplayTimer.IsExpired;

    public bool HasFreeplayTicket() => inventory.GetInventoryCountForRewardType(RewardType.ENTRY_TICKET) > 0;
}
