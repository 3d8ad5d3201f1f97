/// <summary>A wheel that turns before the player pays.</summary>
[GameService]
public interface ISpinTheWheelFeatureConfig
{
    bool IsEnabled();

    bool IsSpinTheWheelOfferSource(string? offerSource);

    bool IsShortProductIdInSpecialOfferGroup(string shortProductId);

    SpinTheWheelConfig GetConfigFromConfigId(string wheelConfigId);
}

[NotBuilt]
public partial class SpinTheWheelConfig
{
    public string specialOfferGroupId = "";

    /// <summary>
    /// Constantly false, whatever specialOfferGroupId holds, so a caller that checks it first takes
    /// no wheel as usable.
    /// </summary>
    public bool IsValid => false;
}
