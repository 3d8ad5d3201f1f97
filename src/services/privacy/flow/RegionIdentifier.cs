public interface IRegionIdentifier
{
    /// <summary>Two letters, such as US or DE; empty where the system names no country.</summary>
    string GetRegionCode();

    /// <summary>By its English name, such as "German".</summary>
    string GetLanguage();

    bool IsInGDPRRegion(IGDPRConfig gdprConfig);

    bool IsInCCPARegion();
}

/// <inheritdoc/>
public sealed class RegionIdentifier : IRegionIdentifier
{
    public string GetRegionCode() => Device.CountryCode;

    public string GetLanguage() => Device.Language;

    public bool IsInGDPRRegion(IGDPRConfig gdprConfig) => gdprConfig.RegionCodes.Contains(GetRegionCode(), StringComparer.OrdinalIgnoreCase);

    public bool IsInCCPARegion() => GetRegionCode().Equals("US", StringComparison.OrdinalIgnoreCase);
}
