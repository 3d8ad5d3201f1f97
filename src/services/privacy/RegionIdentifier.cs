public interface IRegionIdentifier
{
    /// <summary>Two letters, such as US or DE; empty where the system names no country.</summary>
    string GetRegionCode();
}

/// <inheritdoc/>
public sealed class RegionIdentifier : IRegionIdentifier
{
    public string GetRegionCode() => Device.CountryCode;
}
