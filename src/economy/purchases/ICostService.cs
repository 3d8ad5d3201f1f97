public interface ICostService
{
    long GetRepeatableCost(long entryCost, float baseMultiplierForAction, float addMultiplierForAction, int currentActionCount);
}
