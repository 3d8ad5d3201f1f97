namespace Brontal.Ads;

/// <summary>What the networks' side of the screen measures. A banner is larger on a large screen.</summary>
internal static class PlatformHelper
{
    private const string Bridge = "com.brontal.ads.PlatformHelperBridge";
    private const float UsualDpi = 160;
    private const double MaxPhoneDiagonalInches = 6.9;

    public static bool IsFullscreenAdVisible => NativeCalls.Call<bool>(Bridge, "isFullscreenAdVisible");

    /// <summary>In units of a screen with 160 pixels to the inch.</summary>
    public static (int Width, int Height) BannerSizeDp => IsTablet ? (728, 90) : (320, 50);

    public static (int Width, int Height) BannerSize => (ToPixels(BannerSizeDp.Width), ToPixels(BannerSizeDp.Height));

    private static float Dpi => Screen.Density > 0 ? Screen.Density : UsualDpi;

    private static bool IsTablet => (Screen.Size / Dpi).magnitude > MaxPhoneDiagonalInches;

    public static int ToPixels(int dps) => (int)(dps * Dpi / UsualDpi);

    /// <summary>The library gets its place in the window before any network starts.</summary>
    public static void CreateAdsFragment() => NativeCalls.Call(Bridge, "createAdsFragment");
}
