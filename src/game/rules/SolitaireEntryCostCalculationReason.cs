/// <summary>What the bet is asked for; some events keep a different one for each.</summary>
public enum SolitaireEntryCostCalculationReason
{
    Coins = 0,
    MoreCardsCost = 1,
    UndoCost = 2,
}
