/// <summary>
/// Answers what a repeatable action costs by handing all four arguments unchanged to PlayfieldData.
/// </summary>
public sealed class CostService : ICostService
{
    public long GetRepeatableCost(long entryCost, float baseMultiplierForAction, float addMultiplierForAction, int currentActionCount) =>
        PlayfieldData.GetRepeatableCost(entryCost, baseMultiplierForAction, addMultiplierForAction, currentActionCount);
}
