using static LorvaneActiveGameInfo;

/// <summary>The bet that payouts and prices of a game are computed from.</summary>
public sealed class SolitaireEntryCostForCalculation
{
    public long GetCost(SolitaireEntryCostCalculationReason reason, ILorvaneApp app, IClubSeasonalEventSeason? curSeason) =>
        app.ActiveGameType == LorvaneGameType.ClubSeasonalEvent ? GetCostForClubSeasonalEventGame(reason, app, curSeason) : app.EntryCost;

    /// <summary>The entry is paid in plays, so the season names the coins.</summary>
    public long GetCostForClubSeasonalEventGame(SolitaireEntryCostCalculationReason reason, ILorvaneApp app, IClubSeasonalEventSeason? curSeason) =>
        (curSeason?.LevelConfig, reason) switch
        {
            ({ } level, SolitaireEntryCostCalculationReason.Coins) => level.LevelEntryCost,
            ({ } level, _) => level.MoreCardsAndUndoEntryCost,
            _ => app.EntryCost,
        };
}
