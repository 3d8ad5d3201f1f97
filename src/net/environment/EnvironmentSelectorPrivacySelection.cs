/// <summary>Three toggles of the developers' scene that choose whose privacy law to try out.</summary>
public sealed class EnvironmentSelectorPrivacySelection : Component
{
    public static string DebugRegion { get; private set; } = "US";

    public void ToggleCCPA(bool on) => Select("US", on);

    public void ToggleGDPR(bool on) => Select("UK", on);

    public void ToggleROW(bool on) => Select("AU", on);

    private static void Select(string region, bool on)
    {
        if (on)
            DebugRegion = region;
    }
}
