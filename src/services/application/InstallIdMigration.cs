using Halcyra.Identifiers;

/// <summary>Installations had their id in a place of their own before, and keep it.</summary>
public sealed class InstallIdMigration : InstallIdMigrationProviderBase
{
    internal const string Key = "installId";

    public override string? GetInstallId() => PermanentStorage.Get(Key);
}
