using System.Globalization;

namespace Brontal;

/// <summary>What the device tells of itself once per run.</summary>
public sealed record NativeSessionProperties
{
    private const string Tag = "[ANDROID NATIVE INFO]";
    private const string Unknown = "unknown";

    public string DeviceCarrier { get; private init; } = Unknown;
    public string IdForVendor { get; private init; } = Unknown;
    public string AdId { get; internal set; } = Unknown;
    public bool AdTrackingEnabled { get; internal set; }
    public string Locale { get; private init; } = Unknown;
    public string AppBuildNumber { get; private init; } = "0";
    public string DeviceBrand { get; private init; } = Unknown;
    public string DeviceManufacturer { get; private init; } = Unknown;
    public string DeviceModel { get; private init; } = Unknown;
    public bool IsRooted { get; private init; }
    public string OpenGLVersion { get; private init; } = Unknown;

    /// <summary>In seconds.</summary>
    public int TimeZoneOffset { get; private init; }
    public string AndroidId { get; private init; } = Unknown;
    public string MacAddress { get; private init; } = Unknown;
    public string DeviceId { get; private init; } = Unknown;

    /// <summary>Reads keys and values in turn. When one is missing, nothing is believed.</summary>
    public static NativeSessionProperties Read(string?[]? pairs)
    {
        try
        {
            var values = (pairs ?? []).Chunk(2).Where(static pair => pair.Length == 2).ToDictionary(static pair => pair[0]!, static pair => pair[1]);
            return new NativeSessionProperties
            {
                DeviceCarrier = Text("deviceCarrier"),
                IdForVendor = Text("idForVendor"),
                AdId = Text("adId"),
                AdTrackingEnabled = Parse("adTrackingEnabled", bool.Parse),
                Locale = Text("locale"),
                AppBuildNumber = Text("appBuildNumber"),
                DeviceBrand = Text("deviceBrand"),
                DeviceManufacturer = Text("deviceManufacturer"),
                DeviceModel = Text("deviceModel"),
                IsRooted = Parse("isRooted", bool.Parse),
                OpenGLVersion = Text("openGLVersion"),
                TimeZoneOffset = Parse("timeZoneOffset", static text => int.Parse(text, CultureInfo.InvariantCulture)),
                AndroidId = Text("androidId"),
                MacAddress = Text("macAddress"),
                DeviceId = Text("deviceId"),
            };

            string Text(string key) => values[key] ?? Unknown;

            T Parse<T>(string key, Func<string, T> parse) where T : struct
            {
                try
                {
                    return parse(Text(key));
                }
                catch (FormatException)
                {
                    ZBLogger.LogWarning($"{Tag} Unable to parse {key}.");
                    return default;
                }
            }
        }
        catch (Exception exception) when (exception is KeyNotFoundException or ArgumentException)
        {
            ZBLogger.LogError($"{Tag} error getting properties. {exception}");
            return new NativeSessionProperties();
        }
    }
}
