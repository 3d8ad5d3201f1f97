namespace Halcyra.Identifiers;

/// <summary>Names this installation and its device to the maker's services.</summary>
public interface IDeviceIdentifiers : IEnumerable<KeyValuePair<string, string?>>
{
    string? InstallId { get; }

    /// <summary>True in the run that made the id.</summary>
    bool InstallIdIsNew { get; }

    /// <summary>When the id was made.</summary>
    long InstallIdTicksUTC { get; }

    void SetInstallIdIsNew(bool value);

    void SetInstallId(string? value);

    void SetInstallIdTicksUTC(long value);

    string? AndroidId { get; }

    string? GoogleAdvertisingId { get; }

    string? AmazonAdvertisingId { get; }

    IEnumerable<KeyValuePair<string, string?>> AllIdentifiers { get; }
}
