/// <summary>Which hazards and boosters took part in the last game.</summary>
public interface ILastGameHazardDataService
{
    ILastGameHazardDataService Reset();

    /// <summary>
    /// Begins the notes of a new game; leftovers from the last one are cleared first. Null adds no
    /// boosters.
    /// </summary>
    void BoostersOfferedAtPreGame(PlayfieldData? levelPFData);

    void GatherInventory();

    void HazardActivated(Card.CardType cardType);

    void BoosterActivated(PowerUp.PowerUpType type);

    void BoosterUsed(PowerUp.PowerUpType type);

    void DynamiteJustExploded();

    /// <summary>
    /// The list is the one being written to, not a copy.
    /// </summary>
    IReadOnlyList<PowerUp.PowerUpType> GetBoostersOfferedAtPreGame();

    bool BoosterOfferedAtPreGame(PowerUp.PowerUpType type);

    /// <summary>
    /// The name must be spelled as in the enum; any other is logged and gives false.
    /// </summary>
    bool BoosterOfferedAtPreGame(string type);

    IReadOnlyList<PowerUp.PowerUpType> BoostersActivated();

    bool BoosterWasActivated(PowerUp.PowerUpType type);

    bool BoosterWasActivated(string type);

    IReadOnlyList<PowerUp.PowerUpType> BoostersUsed();

    bool BoosterWasUsed(PowerUp.PowerUpType type);

    bool BoosterWasUsed(string type);

    IReadOnlyList<Card.CardType> HazardsActivated();

    bool HazardWasActivated(Card.CardType type);

    bool HazardWasActivated(string type);

    /// <summary>
    /// Zero also for an unknown name or before GatherInventory.
    /// </summary>
    int BoosterStartingInventory(string type);

    bool DynamiteExploded();
}
