using System.Globalization;
using Brontal.Attribution;

namespace Halcyra.JointMarketing;

/// <summary>Takes what the marketing service has to say of itself.</summary>
public interface IJointMarketingNetwork
{
    void ReportEvent(IReadOnlyDictionary<string, object?> marketingEvent);
}

/// <summary>Nobody collects it in this game.</summary>
public sealed class JointMarketingNoNetwork : IJointMarketingNetwork
{
    public void ReportEvent(IReadOnlyDictionary<string, object?> marketingEvent)
    {
    }
}

/// <summary>Writes the marketing service's own events. Those from before it was told its settings wait for them.</summary>
public sealed class JointMarketingAnalytics(IJointMarketingNetwork network, JointMarketingData data)
{
    private const string MarketingSdkVersion = "1.21.12";

    private List<Action>? waiting = [];
    private ClientConfig config = new();

    public string AppUserId { get; set; } = "";

    public string SyntheticId { get; set; } = "";

    /// <param name="beginSession">Everything belongs to a session, also what has waited.</param>
    public void Initialize(ClientConfig clientConfig, Action beginSession)
    {
        config = clientConfig;
        var early = waiting ?? [];
        waiting = null;
        beginSession();
        early.ForEach(static send => Guard.Run(send));
    }

    /// <param name="values">Texts, whole and broken numbers each count by themselves, and what is null leaves its place empty.</param>
    public void Send(string eventGroup, string eventName, params object?[] values)
    {
        var (time, user, syntheticId) = (DateTime.UtcNow, AppUserId, SyntheticId);
        if (waiting == null)
            Report();
        else
            waiting.Add(Report);

        void Report()
        {
            var marketingEvent = new Dictionary<string, object?>
            {
                ["event_id"] = Guid.NewGuid().ToString(), ["event_group"] = eventGroup, ["event_name"] = eventName,
                ["appsflyer_id"] = AttributionVendor.Instance.Id, ["platform"] = config.platform, ["app_name"] = config.appName,
                ["app_version"] = Application.Version, ["marketing_sdk_version"] = MarketingSdkVersion,
                ["appsflyer_sdk_version"] = AttributionVendor.Instance.SdkVersion, ["install_event_num"] = data.GetNextInstallEventNum(),
                ["synthetic_id"] = syntheticId, ["event_time_client"] = time.ToString("O", CultureInfo.InvariantCulture), ["app_user_id"] = user,
                ["vexo_install_id"] = data.InstallId, ["session_id"] = data.SessionId,
            };
            AddParameters(marketingEvent, values);
            network.ReportEvent(marketingEvent);
        }
    }

    private static void AddParameters(Dictionary<string, object?> marketingEvent, object?[] values)
    {
        var (texts, wholes, fractions) = (0, 0, 0);
        foreach (var value in values)
        {
            var key = value switch
            {
                int or long => $"p_int_{++wholes:00}",
                float or double => $"p_float_{++fractions:00}",
                _ => $"p_str_{++texts:00}",
            };
            if (value != null)
                marketingEvent[key] = value;
        }
    }
}
