using System.Globalization;

namespace Brontal.Ads;

/// <summary>How the SDK itself behaves, with what holds where nothing is configured.</summary>
internal static class AdsInternalConfig
{
    private const double DismissDelay = 5;
    private const double DismissDelayOfBidders = 60;

    /// <summary>Tells the networks that the player agrees, unless he has said otherwise.</summary>
    public static bool ShouldForceGDPRConsent => Find("should_force_GDPR")?.GetValueAsBool() ?? false;

    public static bool ShouldForwardPlacementToMediator => Find("should_forward_placement_mediator")?.GetValueAsBool() ?? true;

    /// <summary>Before the first load of a kind after the start; below 0 nothing is loaded by itself.</summary>
    public static double GetInitDelaySeconds(AdType type) => Number("init_delay_seconds", 0, type);

    public static double GetNimbusTimeout(AdType type) => Number("nimbus_timeout_seconds", 5, type);

    public static double GetNimbusCloseButtonDelaySeconds(AdType type) => Number("nimbus_close_delay_seconds", 5, type);

    public static int GetNimbusMinVideoDurationSeconds(AdType type) => (int)Number("nimbus_min_video_duration_seconds", 15, type);

    public static int GetNimbusMaxVideoDurationSeconds(AdType type) => (int)Number("nimbus_max_video_duration_seconds", 30, type);

    /// <summary>In percent, where no forecast says more.</summary>
    public static double GetRtbExtraPaddingPercent(AdType type, string unit, string network) =>
        Number("rtb_extra_padding_percent", 0, type, Tag("unit", unit), Tag("net", network.ToLowerInvariant()));

    /// <summary>A full-screen ad whose end nobody reports is over after this, as soon as it can't be seen, and the extra delay.</summary>
    public static double GetFullscreenAdArtificialDismissDelaySeconds(AdType type, AdMediator mediator) =>
        Number(
            "fullscreen_artificial_dismiss_delay_seconds", mediator == AdMediator.NIMBUS ? DismissDelayOfBidders : DismissDelay, type, TagOf(mediator));

    /// <summary>Below 0 nobody looks.</summary>
    public static double GetCheckFullscreenAdVisibleInNativeSeconds(AdType type, AdMediator mediator) =>
        Number("check_fullscreen_ad_visible_native_seconds", -1, type, TagOf(mediator));

    public static double GetFullscreenAdArtificialDismissExtraDelaySeconds(AdType type, AdMediator mediator) =>
        Number("fullscreen_artificial_dismiss_extra_delay_seconds", DismissDelay, type, TagOf(mediator));

    public static IReadOnlyList<string> GetEventsMandatory(IReadOnlyList<string> otherwise) =>
        Find("events_mandatory") is { } property
            ? (property.value ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            : otherwise;

    public static double GetEventsSamplingRatio(double otherwise) => Number("events_sampling_ratio", otherwise);

    public static VormundConfig GetVormundConfig() => new(
        Find("vormund_enabled")?.GetValueAsBool() ?? false, Find("vormund_auth_token")?.value ?? "", Find("vormund_signature_secret")?.value ?? "",
        (int)Number("vormund_request_timeout_seconds", 5), (int)Number("vormund_cache_refresh_interval_hours", 8));

    private static string? TagOf(AdMediator mediator) => mediator == AdMediator.NONE ? null : $"med_{mediator}";

    private static string? Tag(string kind, string value) => value == "" ? null : $"{kind}_{value}";

    private static RemoteConfig.ConfigProperty? Find(string key, params IEnumerable<string?> tags) =>
        AdsDynamicRemoteConfig.Find(AdsDynamicRemoteConfig.Internal, key, tags);

    /// <summary>A text that is no number counts as 0.</summary>
    private static double Number(string key, double otherwise, AdType type = AdType.NONE, params IEnumerable<string?> tags) =>
        Find(key, [AdsDynamicRemoteConfig.TagOf(type), .. tags]) is not { } property ? otherwise
        : double.TryParse(property.value, NumberStyles.Any, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/// <summary>The service that forecasts what the mediator's ads are worth. Without both secrets there is none, and no bidding either.</summary>
internal sealed record VormundConfig(
    bool VormundEnabled, string VormundAuthToken, string VormundSignatureSecret,
    int VormundRequestTimeoutSeconds, int VormundCacheRefreshIntervalHours)
{
    public bool IsEnabled => VormundEnabled && VormundAuthToken != "" && VormundSignatureSecret != "";
}
