using static Card;
using static PowerUp;

/// <summary>Which booster clears which hazards.</summary>
public static class HazardCures
{
    /// <summary>The hazard that a booster is known for comes first.</summary>
    public static readonly (PowerUpType Booster, CardType[] Hazards)[] All =
    [
        (PowerUpType.Hook, [CardType.HazardShark, CardType.HazardSharkBait]),
        (PowerUpType.DynamiteDiffuser, [CardType.HazardDynamite]),
        (PowerUpType.WaveBreaker, [CardType.HazardBigWave]),
        (PowerUpType.ASongOfIceAndFire, [CardType.HazardIce]),
        (PowerUpType.TouristMap, [CardType.HazardTrap]),
    ];

    /// <summary>All of them at once, as the game marks those that are active.</summary>
    public static readonly PowerUpType Boosters = All.Aggregate(PowerUpType.None, static (sum, pair) => sum | pair.Booster);

    public static CardType[] HazardsOf(PowerUpType booster) => Array.Find(All, pair => pair.Booster == booster).Hazards ?? [];

    /// <summary>None for a card that no booster clears.</summary>
    public static PowerUpType Against(CardType hazard) => Array.Find(All, pair => pair.Hazards.Contains(hazard)).Booster;
}
