/*
 * Collects what is sent about the installation, in two sets: GetStandardProperties describes
 * device and program, ForRegistration holds the identifiers for RegisterService, which runs
 * WaitForIdentifiers first. Both build a new dictionary at each call, so they show the values of
 * that moment. ClientId, however, is settled once, when the object is made.
 */
using System.Collections;
using System.Globalization;

namespace Brontal.Analytics;

/// <summary>What the collector is told of device, program and installation.</summary>
public sealed class StandardProperties(
    IMirandelPlayerPrefs prefs, AdvertisingIdProvider advertisingId, VendorIdProvider vendorId, DevicePropertiesStorage deviceProperties)
{
    private const float PatienceForIdentifiers = 10;
    private const string ClientIdKey = "Brontal.Analytics.ClientGeneratedKey";

    /// <summary>Where older versions kept it.</summary>
    private static readonly string[] ClientIdKeys =
    [
        "Brontal.Analytics.Default.ClientGeneratedKey", "Brontal.Analytics.Web.ClientGeneratedKey", ClientIdKey, "Brontal.Analytics.ClientGeneratedId",
    ];

    /// <summary>Made by chance at the first start; it tells installations apart.</summary>
    public string ClientId { get; } = SettleClientId(prefs);

    /// <summary>Where the player got the program.</summary>
    public string Store { get; private set; } = "Google";

    /// <summary>
    /// "MyStore" becomes "mystore"; an empty text brings back the default, which keeps its capital.
    /// </summary>
    public void OverrideStore(string store) => Store = store.Length == 0 ? "Google" : store.ToLowerInvariant();

    public Dictionary<string, object?> GetStandardProperties()
    {
        // Sent as a number if it fits an int, otherwise as text: "1234" becomes 1234, while "1.2b"
        // and "4000000000" stay as they are.
        var build = NativeInfo.GetAppBuildNumber();
        var properties = new Dictionary<string, object?>
        {
            ["sys.sdk_version"] = CorePackage.Version,
            ["sys.bundle"] = NativeInfo.GetPackageName(),
            ["sys.app_version"] = NativeInfo.GetAppVersion(),
            ["sys.os"] = NativeInfo.GetOSName(),
            ["sys.os_version"] = NativeInfo.GetOSVersion(),
            ["sys.tz_offset"] = NativeInfo.GetTimeZoneOffset(),
            ["sys.model"] = NativeInfo.GetDeviceModel(),
            ["sys.product_model_code"] = NativeInfo.GetDeviceProductModelCode(),
            ["sys.manufacturer"] = Uri.EscapeDataString(NativeInfo.GetDeviceManufacturer()),
            ["sys.locale"] = NativeInfo.GetLocale(),
            ["sys.build"] = $"{CommonConfig.GetConfig()?.BuildType}",
            ["sys.carrier"] = NativeInfo.GetDeviceCarrier(),
            ["sys.push_enabled"] = NativeInfo.GetPushNotificationsEnabled(),
            ["sys.processor_count"] = Device.ProcessorCount,
            ["sys.is_rooted"] = NativeInfo.IsRooted() ? 1 : 0,
            ["sys.gpu_name"] = $"{Device.GraphicsVendor} {Device.GraphicsName}",
            ["sys.processor_frequency_mhz"] = 0,
            ["sys.android_version_code"] = int.TryParse(build, CultureInfo.InvariantCulture, out var number) ? number : build,
            ["sys.system_memory"] = Device.MemorySize,
            ["sys.graphics_memory"] = Device.GraphicsMemorySize,
        };
        // Stored properties come last, so they replace those above that have the same key.
        foreach (var (key, value) in deviceProperties.GetAll())
            properties[key] = value;
        return properties;
    }

    /// <summary>The registration goes on without them if they take too long.</summary>
    public IEnumerator WaitForIdentifiers()
    {
        // Both must be there to end the wait early. An advertising id of "none" counts as there,
        // though ForRegistration leaves it out.
        yield return new WaitUntilWithTimeout(
            () => !string.IsNullOrEmpty(advertisingId.AdvertisingId) && !string.IsNullOrEmpty(vendorId.AppSetId), PatienceForIdentifiers);
    }

    public Dictionary<string, object?> ForRegistration()
    {
        var properties = new Dictionary<string, object?>
        {
            ["sys.client_generated_id"] = ClientId,
            ["sys.ctx_install"] = ClientId,
            ["sys.android_id"] = NativeInfo.GetAndroidID(),
            ["sys.mac_address"] = NativeInfo.GetMacAddress(),
            ["sys.platform"] = NativeInfo.GetPlatform(),
            ["sys.store"] = Store,
            ["sys.build_target"] = NativeInfo.GetPlatform(),
            ["sys.distribution_channel"] = "google",
        };
        // Missing, empty or "none" identifiers leave the key out altogether, so that no blank
        // value is sent.
        if (advertisingId.AdvertisingId is { Length: > 0 } and not "none")
            properties["sys.google_advertising_id"] = advertisingId.AdvertisingId;
        if (vendorId.AppSetId is { Length: > 0 })
            properties["sys.app_set_id"] = vendorId.AppSetId;
        return properties;
    }

    private static string SettleClientId(IMirandelPlayerPrefs prefs)
    {
        // The order of ClientIdKeys decides: if the Web key and ClientIdKey both exist, the Web
        // one wins. Changing the order could give existing installations another id.
        var known = Array.Find(ClientIdKeys, prefs.HasKey);
        // A key without a text counts as unknown. The new id has 32 hexadecimal digits and no
        // hyphens.
        var id = (known == null ? null : prefs.GetString(known)) ?? Guid.NewGuid().ToString("N");
        // Written in each case: a new id is found again at the next start, and one from an older
        // key is copied here. The older keys stay.
        prefs.SetString(ClientIdKey, id);
        return id;
    }
}
