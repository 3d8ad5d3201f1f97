using Halcyra.CoreModule.Settings;

namespace Halcyra.Identifiers;

/// <summary>Knows the install id that an older version of the app had.</summary>
public interface IInstallIdMigrationProvider
{
    /// <summary>Null or empty where there is nothing to take over.</summary>
    string? GetInstallId();
}

public abstract class InstallIdMigrationProviderBase : DataAsset, IInstallIdMigrationProvider
{
    public abstract string? GetInstallId();
}

public interface IDeviceIdentifiersSettings
{
    IInstallIdMigrationProvider? MigrationProvider { get; }
}

public sealed class DeviceIdentifiersSettings : HalcyraSettings<DeviceIdentifiersSettings>, IDeviceIdentifiersSettings
{
    public InstallIdMigrationProviderBase? MigrationProvider;

    IInstallIdMigrationProvider? IDeviceIdentifiersSettings.MigrationProvider => MigrationProvider;
}
