using System.Collections;
using System.Text.Json;

namespace Halcyra.Identifiers;

/// <summary>The identifiers of this installation. They are kept in the preferences, but for those that the device gives anew at each start.</summary>
public sealed class DeviceIdentifiers : IDeviceIdentifiers
{
    internal const string PreferenceKey = "com.vexogames.halcyra.identifiers.android.systemInfo";

    private static readonly JsonSerializerOptions WithFields = new() { IncludeFields = true, RespectNullableAnnotations = true };

    private static IDeviceIdentifiers? inst;

    private readonly IInstallIdMigrationProvider? migrationProvider;
    private readonly SystemInfo systemInfo;

    static DeviceIdentifiers() => FrameSystems.AddReset(static () => inst = null);

    internal DeviceIdentifiers(IInstallIdMigrationProvider? migrationProvider)
    {
        this.migrationProvider = migrationProvider;
        systemInfo = Load() ?? Make();
        systemInfo.nativeInfo = NativeIdentifiers();
    }

    public static IDeviceIdentifiers Inst => inst ??= new DeviceIdentifiers(DeviceIdentifiersSettings.GetOrCreateSettings().MigrationProvider.OrNull());

    public string? InstallId => systemInfo.values.installId;

    public bool InstallIdIsNew => systemInfo.values.installIdIsNew;

    public long InstallIdTicksUTC => systemInfo.values.installIdTicksUTC;

    public string? AndroidId => systemInfo.nativeInfo.androidId;

    public string? GoogleAdvertisingId => systemInfo.nativeInfo.googleAdId;

    public string? AmazonAdvertisingId => systemInfo.nativeInfo.amazonAdId;

    public IEnumerable<KeyValuePair<string, string?>> AllIdentifiers =>
    [
        new(nameof(InstallId), InstallId), new(nameof(AndroidId), AndroidId), new(nameof(GoogleAdvertisingId), GoogleAdvertisingId),
        new(nameof(AmazonAdvertisingId), AmazonAdvertisingId),
    ];

    public static IDeviceIdentifiers GetInterface() => Inst;

    public void SetInstallId(string? value) => Change(ref systemInfo.values.installId, value?.Trim());

    public void SetInstallIdIsNew(bool value) => Change(ref systemInfo.values.installIdIsNew, value);

    public void SetInstallIdTicksUTC(long value) => Change(ref systemInfo.values.installIdTicksUTC, value);

    public IEnumerator<KeyValuePair<string, string?>> GetEnumerator() => AllIdentifiers.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Phones ask their system here; a desktop has no such numbers.</summary>
    private static NativeInfo NativeIdentifiers() => new() { googleAdId = "", amazonAdId = "", androidId = "" };

    private SystemInfo? Load()
    {
        SystemInfo? stored = null;
        try
        {
            if (Preferences.GetString(PreferenceKey) is { Length: > 0 } text)
                stored = JsonSerializer.Deserialize<SystemInfo>(text, WithFields);
            if (stored != null && AdoptOlderId(stored))
                Save(stored);
        }
        catch (Exception exception)
        {
            Log.Error($"[Halcyra.Identifiers] Unable to deserialize android device identifiers. {exception}");
        }
        return stored;
    }

    private SystemInfo Make()
    {
        var made = new SystemInfo();
        made.values.installId = Guid.NewGuid().ToString();
        made.values.installIdIsNew = true;
        made.values.installIdTicksUTC = DateTime.UtcNow.Ticks;
        AdoptOlderId(made);
        Save(made);
        Log.Info($"[Halcyra.Identifiers] Generated new installId: {made.values.installId}");
        return made;
    }

    /// <summary>An id that an older version of the app recorded takes the place of ours, once.</summary>
    private bool AdoptOlderId(SystemInfo info)
    {
        if (info.values.alreadyMigratedInstallId || migrationProvider?.GetInstallId() is not { Length: > 0 } older)
            return false;
        (info.values.installId, info.values.alreadyMigratedInstallId) = (older, true);
        return true;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Save();
    }

    private void Save() => Save(systemInfo);

    /// <summary>Whatever this run says of itself, the next one is not the first.</summary>
    private static void Save(SystemInfo info)
    {
        var isNew = info.values.installIdIsNew;
        info.values.installIdIsNew = false;
        Preferences.SetString(PreferenceKey, JsonSerializer.Serialize(info, WithFields));
        info.values.installIdIsNew = isNew;
    }

    private sealed class SystemInfo
    {
        public Values values = new();
        public NativeInfo nativeInfo = new();
    }

    private sealed class Values
    {
        public string? installId;
        public bool installIdIsNew;
        public long installIdTicksUTC;
        public bool alreadyMigratedInstallId;
    }

    private sealed class NativeInfo
    {
        public string? googleAdId;
        public string? amazonAdId;
        public string? androidId;
    }
}
