/// <summary>Clears one kind of hazard card with its booster.</summary>
public interface IClearHazardLogic
{
    CoroutineHandle? ClearHazard(Card card, bool fromBooster);
}

public interface IClearHazardLogicManager
{
    CoroutineHandle? ClearHazard(PowerUp.PowerUpType powerUpType, Card card, bool fromBooster);
}
