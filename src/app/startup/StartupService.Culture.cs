using System.Globalization;

public partial class StartupService
{
    /// <summary>All numbers and dates are written and read the same way on every machine. The program calls it before its first scene.</summary>
    public static void SetGlobalCultureToInvariant()
    {
        Log.Info($"[RuntimeInitializeOnLoadMethod] Setting CurrentCulture ({CultureInfo.CurrentCulture.EnglishName}) to Invariant");
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture.ClearCachedData();
        // Read once, so that it is known when the first date needs it.
        _ = TimeZoneInfo.Local;
    }
}
