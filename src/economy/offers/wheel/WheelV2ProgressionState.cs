/// <summary>How far the player is with the wheel. Everything above <see cref="FreeRewardsAvailable"/> belongs to the paid wheel.</summary>
public enum WheelV2ProgressionState
{
    Unavailable = 0,
    FreeSpinAvailable = 1,
    FreeRewardsAvailable = 2,
    PremiumSpinOfferingNotShown = 3,
    PremiumSpinOffering = 4,

    /// <summary>Bought, and not yet spun or claimed.</summary>
    PremiumRewardsAvailable = 5,
}
