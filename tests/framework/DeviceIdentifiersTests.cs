/*
 * Checks how an installation id is created, stored, replaced and taken over from an older app.
 * Every new DeviceIdentifiers reads what the previous one stored, so the order of the
 * constructions is part of each test.
 */
using Halcyra.Identifiers;

namespace Tests.Framework;

public sealed class DeviceIdentifiersTests : IDisposable
{
    private readonly OwnFolder folder = new();
    private readonly GameHost host = new();

    public void Dispose()
    {
        // The host is taken down first, as it was made after the folder.
        host.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void An_installation_keeps_its_id_and_is_new_only_once()
    {
        var first = new DeviceIdentifiers(null);
        Assert.Equal((36, true), (first.InstallId!.Length, first.InstallIdIsNew));
        first.SetInstallIdTicksUTC(5);
        // Setting the ticks does not end the newness; only the next construction finds a stored id
        // and reports false.
        Assert.True(first.InstallIdIsNew);

        var second = new DeviceIdentifiers(null);
        Assert.Equal((first.InstallId, false, 5), (second.InstallId, second.InstallIdIsNew, second.InstallIdTicksUTC));
        second.SetInstallId(" own ");

        // The older app's id takes over, and is never asked for again.
        Assert.Equal("own", new DeviceIdentifiers(new Older("")).InstallId);
        // The first migrated id replaces even one that was set by hand, and from then on "another"
        // is ignored.
        Assert.Equal("older", new DeviceIdentifiers(new Older("older")).InstallId);
        Assert.Equal("older", new DeviceIdentifiers(new Older("another")).InstallId);
    }

    [Fact]
    public void A_damaged_record_is_replaced()
    {
        Preferences.SetString(DeviceIdentifiers.PreferenceKey, "{ broken");
        // Unreadable JSON must not throw: it is logged as one error and a new id is made.
        Assert.True(new DeviceIdentifiers(null).InstallIdIsNew);
        Assert.Single(host.Entries, static entry => entry.Type == LogType.Error);
        Assert.Equal("InstallId AndroidId GoogleAdvertisingId AmazonAdvertisingId", string.Join(" ", DeviceIdentifiers.Inst.Select(static id => id.Key)));
    }

    private sealed class Older(string id) : IInstallIdMigrationProvider
    {
        public string GetInstallId() => id;
    }
}
