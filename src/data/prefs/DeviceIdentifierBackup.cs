/// <summary>
/// What identifies this device and its players, remembered beyond the life of the platform's own answers. At the start the fresh answers are
/// joined with the stored ones and stored again.
/// </summary>
public sealed class DeviceIdentifierBackup : LocallyStoredDictBackedData
{
    private const string AmazonKey = "amazonAdId";

    public string? InstallID { get => Get<string>(nameof(InstallID)); set => Set(nameof(InstallID), value); }

    public string? IDFA { get => Get<string>(nameof(IDFA)); set => Set(nameof(IDFA), value); }

    public string? IDFV { get => Get<string>(nameof(IDFV)); set => Set(nameof(IDFV), value); }

    public string? AndroidID { get => Get<string>(nameof(AndroidID)); set => Set(nameof(AndroidID), value); }

    public string? GoogleAdvertisingID { get => Get<string>(nameof(GoogleAdvertisingID)); set => Set(nameof(GoogleAdvertisingID), value); }

    public string? AmazonAdvertisingID { get => Get<string>(nameof(AmazonAdvertisingID)); set => Set(nameof(AmazonAdvertisingID), value); }

    /// <summary>For each player, by hashed id, a list of "type:value".</summary>
    public Dictionary<string, object?> LinkedIdentifiers => GetOrCreateDictionary(nameof(LinkedIdentifiers));

    public static DeviceIdentifierBackup LoadFromPlatform(IPlatformInfo platformInfo)
    {
        var record = new DeviceIdentifierBackup();
        record.LoadValuesFromPlatform(platformInfo);
        return record;
    }

    /// <summary>What the platform doesn't tell stays absent.</summary>
    public void LoadValuesFromPlatform(IPlatformInfo platformInfo)
    {
        InstallID = platformInfo.InstallId;
        if (platformInfo.Platform != MobilePlatform.Android)
        {
            IDFV = platformInfo.IDFVOrAndroidId;
            IDFA = platformInfo.AdvertisingIdentifier;
            return;
        }
        AndroidID = platformInfo.IDFVOrAndroidId;
        GoogleAdvertisingID = platformInfo.AdvertisingIdentifier;
        if (platformInfo.GetPlatformInfoAsString(AmazonKey, "") is { Length: > 0 } amazon)
            AmazonAdvertisingID = amazon;
    }

    public void AddLinkedIdentifiers(string hashedUUID, IEnumerable<LinkedIdentifier>? linkedIdentifiers)
    {
        if (LinkedIdentifiers.GetValueOrDefault(hashedUUID) is not List<object?> known)
            LinkedIdentifiers[hashedUUID] = known = [];
        foreach (var identifier in linkedIdentifiers ?? [])
            if ($"{identifier.IdentifierType}:{identifier.IdentifierValue}" is var text && !known.Contains(text))
                known.Add(text);
    }

    /// <summary>An advertising id of zeros says that there is none.</summary>
    public override bool IsNonNullStringValueEmpty(string value) => value.All(static character => character is '0' or '-' || char.IsWhiteSpace(character));

    private Dictionary<string, object?> GetOrCreateDictionary(string propName)
    {
        if (dict.GetValueOrDefault(propName) is not Dictionary<string, object?> nested)
            dict[propName] = nested = [];
        return nested;
    }
}
