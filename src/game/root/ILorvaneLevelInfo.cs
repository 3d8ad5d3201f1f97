public interface ILorvaneLevelInfo
{
    /// <summary>The coins paid to enter the level.</summary>
    long EntryCost { get; }

    /// <summary>The bet that payouts and repeatable prices are computed from.</summary>
    long GetEntryCostForCalculation(SolitaireEntryCostCalculationReason reason);

    PlayfieldData? GetCurrentPlayfieldData();

    IPlayfieldData? GetCurrentIPlayfieldData();
}
