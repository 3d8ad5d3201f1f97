using Brontal.Analytics;

namespace Brontal.Ads;

/// <summary>
/// Reports what happens to ads. Which parameters an event has stands in the table of <see cref="SystemEvents"/>; who reports knows their values.
/// </summary>
internal static class AdEvents
{
    private static bool? isSessionTracked;

    static AdEvents() => FrameSystems.AddReset(static () => isSessionTracked = null);

    /// <summary>Drawn once in a run of the program. Where it is false, only the mandatory events go out.</summary>
    public static bool IsSessionTracked => isSessionTracked ??=
        AdsInternalConfig.GetEventsSamplingRatio(AdsConfig.Inst.AdsEventsSamplingRatio) is > 0 and var ratio && Chance.Value <= ratio;

    public static void Send(string name, Func<string, object?> valueOf)
    {
        if (!IsSessionTracked && !AdsInternalConfig.GetEventsMandatory(AdsConfig.Inst.AdsEventsMandatory).Contains(name))
            return;
        var parameters = new Dictionary<string, object?>();
        foreach (var key in SystemEvents.Inst[name].Keys.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (valueOf(key.TrimEnd('?')) is var value && (value != null || !key.EndsWith('?')))
                parameters[key.TrimEnd('?')] = value is Enum ? value.ToString()!.ToLowerInvariant() : value;
        AnalyticsPackage.AnalyticsEventApi?.TrackCustomEvent(name, parameters);
    }
}
