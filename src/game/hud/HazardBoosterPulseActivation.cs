/// <summary>Makes the matching booster pulse when a hazard turns up.</summary>
[NotBuilt]
public partial class HazardBoosterPulseActivation
{
    public static HazardBoosterPulseActivation? Inst { get; protected set; }

    public void InitializeHazardBoostersForPulsing(List<bool> showFlags)
    {
    }

    public void CheckAndActivateBoosterPulsing(PowerUp.PowerUpType type, bool revealedFromCoveredCard)
    {
    }

    public void StopActiveBoosterPulse(PowerUp.PowerUpType type)
    {
    }
}

[NotBuilt]
public partial class HazardBoosterPulseAnimController
{
    public static HazardBoosterPulseAnimController? Inst { get; protected set; }

    public void CheckAndActivateBoosterPulseAnim()
    {
    }
}
