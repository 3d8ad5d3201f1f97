using static LorvaneActiveGameInfo;

[GameService]
public interface ILorvaneLevelEntryResourceCheck
{
    [WhenAbsent(true)]
    bool CanUserAffordToEnterLevel(LorvaneGameType gameType);
}

/// <summary>The bet that payouts and prices of a game are computed from.</summary>
[NotBuilt]
public partial class SolitaireEntryCostForCalculation
{
    public long GetCost(SolitaireEntryCostCalculationReason reason, ILorvaneApp app, IClubSeasonalEventSeason? curSeason) => app.EntryCost;
}
