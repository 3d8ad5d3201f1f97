/// <summary>Which wheels there are, and whether this player gets any. What isn't found is an empty wheel.</summary>
public interface ISpinTheWheelFeatureConfig
{
    bool IsEnabled();

    bool IsSpinTheWheelOfferSource(string? offerSource);

    bool IsShortProductIdInSpecialOfferGroup(string? shortProductId);

    SpinTheWheelConfig GetConfigFromShortProductId(string? shortProductId);

    SpinTheWheelConfig GetConfigFromConfigId(string? wheelConfigId);
}

/// <inheritdoc/>
public sealed class SpinTheWheelFeatureConfigWrapper : LiveOpsScriptableObjectConfigWrapper<ISpinTheWheelFeatureConfigSO>, ISpinTheWheelFeatureConfig
{
    /// <summary>Wheels are for players in this country alone.</summary>
    private const string Region = "US";

    private readonly RegionIdentifier regionIdentifier = new();

    protected override ISpinTheWheelFeatureConfigSO? GlobalConfigObject => LorvaneGlobals.Inst?.SpinTheWheelFeatureConfig;

    /// <summary>
    /// Empty until the configuration is loaded, so a search by product ends in an empty wheel, not
    /// in a null reference.
    /// </summary>
    private SpinTheWheelConfig[] Wheels => IsLoaded(true) ? GlobalConfigObject!.SpinTheWheelConfigs : [];

    /// <summary>
    /// Loading is asked first because the flag is read without a null check. The lookups below
    /// don't ask this method, so they can find a wheel while wheels are switched off.
    /// </summary>
    public bool IsEnabled() => IsLoaded(true) && string.Equals(regionIdentifier.GetRegionCode(), Region, StringComparison.OrdinalIgnoreCase)
        && GlobalConfigObject!.IsEnabled;

    public bool IsSpinTheWheelOfferSource(string? offerSource) =>
        string.Equals(offerSource, SpinTheWheelFeatureConfig.ORIGIN, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The empty wheel has no id and so isn't valid, which turns not found into false.
    /// </summary>
    public bool IsShortProductIdInSpecialOfferGroup(string? shortProductId) => GetConfigFromShortProductId(shortProductId).IsValid;

    /// <summary>
    /// Goes from the wheel's group to that group's product and compares exactly, case included. An
    /// unknown group gives null, which can't equal a non-empty id; if two wheels sell one product,
    /// the first in the array wins.
    /// </summary>
    public SpinTheWheelConfig GetConfigFromShortProductId(string? shortProductId) => !string.IsNullOrEmpty(shortProductId)
        && Array.Find(Wheels, wheel => SpecialOfferProductGroups.Inst.GetProductGroupById(wheel.specialOfferGroupId)?.productId == shortProductId) is { } found
            ? found
            : new SpinTheWheelConfig();

    public SpinTheWheelConfig GetConfigFromConfigId(string? wheelConfigId)
    {
        // Neither case is logged; the error below is kept for an id that a loaded configuration
        // lacks.
        if (string.IsNullOrEmpty(wheelConfigId) || !IsLoaded(true))
            return new SpinTheWheelConfig();
        if (Array.Find(Wheels, wheel => wheel.id == wheelConfigId) is { } found)
            return found;
        LogError($"Unable to GetConfigFromConfigId - wheelConfigId = {wheelConfigId}");
        return new SpinTheWheelConfig();
    }
}
