/// <summary>Facts about the device, as the game's features ask for them. Where a phone would answer, a desktop says what is true of it.</summary>
public static class DeviceInfo
{
    public const string BuildPlatformId = "android";
    public const float defaultEditorDpi = 160;

    /// <summary>Without it every text is English.</summary>
    public static bool localizationEnabled = true;

    private const int ReferenceHeight = 1080;
    private const float MaxAdjustedDpi = 320;

    private static readonly string[] Languages = ["fr", "de", "it", "es"];

    private static string? cachedPlatformId;

    /// <summary>Android's levels; a later one is carried as its number.</summary>
    public enum ANDROID_VERSION
    {
        NOT_INITIALIZED = -2,
        UNKNOWN = -1,
        BASE = 1,
        BASE_1_1 = 2,
        CUPCAKE = 3,
        DONUT = 4,
        ECLAIR = 5,
        ECLAIR_0_1 = 6,
        ECLAIR_MR1 = 7,
        FROYO = 8,
        GINGERBREAD = 9,
        GINGERBREAD_MR1 = 10,
        HONEYCOMB = 11,
        HONEYCOMB_MR1 = 12,
        HONEYCOMB_MR2 = 13,
        ICE_CREAM_SANDWICH = 14,
        ICE_CREAM_SANDWICH_MR1 = 15,
        JELLY_BEAN = 16,
        JELLY_BEAN_MR1 = 17,
        JELLY_BEAN_MR2 = 18,
        KITKAT = 19,
        KITKAT_WATCH = 20,
        LOLLIPOP = 21,
        LOLLIPOP_MR1 = 22,
        MARSHMALLOW = 23,
        NOUGAT = 24,
        NOUGAT_MR1 = 25,
        OREO = 26,
        OREO_MR1 = 27,
        PIE = 28,
        Q = 29,
    }

    public static string PlatformId => cachedPlatformId ??= Locator.Inst.GetRequiredService<IPlatformCategoryDetector>().PlatformCategory;

    public static string AndroidID => "";

    public static int ScreenWidth => Screen.Width;

    public static int ScreenHeight => Screen.Height;

    /// <summary>Pixels to the inch, as if no screen were higher than 1080 pixels.</summary>
    public static float DPI => Device.Dpi * Math.Min(1, (float)ReferenceHeight / ScreenHeight);

    public static float adjustedDPI => Math.Min(DPI, MaxAdjustedDpi);

    public static bool IsSlideOpen => HasHardwareKeyboard;

    public static bool HasHardwareKeyboard => Device.HasKeyboard;

    public static string PhoneModel => Device.Model;

    public static string PrimaryAccount => "none";

    public static string Language => localizationEnabled && Languages.Contains(Device.LanguageCode) ? Device.LanguageCode : "en";

    public static bool IsTablet => VexoApplication.Instance != null && VexoApplication.IsTablet;

    public static bool IsPhone => VexoApplication.Instance != null && VexoApplication.IsPhone;

    /// <summary>Strong enough for all that the game can show.</summary>
    public static bool IsDecent => Device.ProcessorCount >= 5 && Device.GraphicsMemorySize >= 128 && Device.MemorySize > 1023;

    public static bool IsPluggedIn => Device.BatteryStatus != BatteryStatus.Discharging;

    public static ANDROID_VERSION Version => ANDROID_VERSION.UNKNOWN;

    public static bool IsIPodMusicPlaying() => false;

    public static object? GetHelper() => null;
}
