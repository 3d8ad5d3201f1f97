using static PowerUp;

public class ClearHazardLogicManager(IReadOnlyDictionary<PowerUpType, IClearHazardLogic> clearHazardLogics) : IClearHazardLogicManager
{
    public CoroutineHandle? ClearHazard(PowerUpType powerUpType, Card card, bool fromBooster)
    {
        if (clearHazardLogics.TryGetValue(powerUpType, out var logic))
            return logic.ClearHazard(card, fromBooster);
        HOKU.Error("Unhandled clear hazard logic", HOKU.Topic.SOLITAIRE_GAME, powerUpType.ToString());
        return null;
    }
}
